/*
 * Turns taps, presses and hovering into a state and callbacks. The state is set first, then
 * StateChanged is raised, then the specific callback, so listeners see the new state. Tap runs
 * Activated before OnTap; Toggle uses that to switch itself, so OnTap already finds the new value.
 */
namespace Calyra.Engine;

/// <summary>Something that is pressed. How it looks in its states is drawn by whoever listens to <see cref="StateChanged"/>.</summary>
public class Button : Component, ITapHandler, IPressHandler, IHoverHandler
{
    public Action? OnTap { get; set; }

    public Action? OnPress { get; set; }
    public Action? OnRelease { get; set; }
    public Action? StateChanged { get; set; }
    public bool IsPressed { get; private set; }
    public bool IsHovered { get; private set; }

    public bool Interactable
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            // Ends a press without OnRelease, and the later Released then finds nothing to do.
            if (!value) IsPressed = false;
            Changed();
        }
    } = true;

    public void Tap()
    {
        if (!Interactable) return;
        Activated();
        OnTap?.Invoke();
    }

    protected virtual void Activated() { }

    protected void Changed() => StateChanged?.Invoke();

    void ITapHandler.Tapped(in PointerEvent pointer) => Tap();

    void IPressHandler.Pressed(in PointerEvent pointer)
    {
        if (!Interactable) return;
        IsPressed = true;
        Changed();
        OnPress?.Invoke();
    }

    void IPressHandler.Released(in PointerEvent pointer)
    {
        if (!IsPressed) return;
        IsPressed = false;
        Changed();
        OnRelease?.Invoke();
    }

    /// <summary>
    /// Hovering is followed even while the button isn't interactable.
    /// </summary>
    void IHoverHandler.HoverChanged(bool isOver)
    {
        IsHovered = isOver;
        Changed();
    }

    protected internal override void OnDisabled()
    {
        // Here, too, a press ends without OnRelease.
        IsPressed = IsHovered = false;
        StateChanged?.Invoke();
    }
}

/// <summary>A button that stays on or off.</summary>
public class Toggle : Button
{
    public Action<bool>? OnValueChanged { get; set; }

    private bool isOn;

    public bool IsOn
    {
        get => isOn;
        set
        {
            if (isOn == value) return;
            // Stores and shows the value before OnValueChanged, so a listener that reads IsOn gets
            // the new one.
            SetQuietly(value);
            OnValueChanged?.Invoke(value);
        }
    }

    /// <summary>Shows a value without telling anybody.</summary>
    public void SetQuietly(bool value)
    {
        if (isOn == value) return;
        isOn = value;
        Changed();
    }

    /// <summary>
    /// Goes through the property, so a tap raises StateChanged, OnValueChanged and then OnTap.
    /// </summary>
    protected override void Activated() => IsOn = !IsOn;
}
