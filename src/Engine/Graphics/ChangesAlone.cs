namespace Calyra.Engine;

/// <summary>
/// Whatever changes in this node stays within its rectangle, as the figures of a clock do: where the screen keeps its
/// picture, only that part of it is drawn anew.
/// </summary>
public sealed class ChangesAlone : Component;
