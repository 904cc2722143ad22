using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>A card on the board: shows its side, moves as it is told and is the thing that the player touches.</summary>
public sealed partial class CardUIConnector : Component, ICardView
{
    private const float TurnSeconds = 0.16f;

    /// <summary>A travelling card has turned over before it arrives.</summary>
    private const float TurnPartOfWay = 0.8f;

    private static readonly (RimSide, float) WholeRim = (RimSide.All, 1);

    private Image image = null!;
    private CardTurn turn = null!;
    private bool? isHighlighted;
    private int uncompletedMoves;
    private int uncompletedFlips;
    private Vector2 movesFrom;
    private float scaleBeforeMove;

    private static UiManager Hub => Singletons.Instance.UiHub;
    private static BaseLayoutManager Layout => Singletons.Instance.LayoutManager;
    private static MovementManager Movement => Singletons.Instance.MovementManager;

    public Card Card { get; private set; } = null!;

    /// <summary>It travels or follows the pointer.</summary>
    public bool IsInMovement { get; private set; }

    public bool HasUncompletedMovement => uncompletedMoves > 0;

    /// <summary>It travels or waits for its turn to travel.</summary>
    public bool IsUnderWay => uncompletedMoves > uncompletedFlips;

    public bool HasUncompletedFlip => uncompletedFlips > 0;

    public bool IsTurning => turn.IsUnderWay;

    protected override void OnCreated()
    {
        image = Node.Add<Image>();
        probe = Node.Add<TriggerBox>(box =>
        {
            box.IsProbe = true;
            box.IsEnabled = false;
        });
    }

    public void Init(Card card)
    {
        Card = card;
        turn = new CardTurn(card, image);
        ChangeCardImage();
    }

    private Image AddGlow() => new Node("Glow", Node).Fill().Add<Image>(glow =>
    {
        glow.Touchable = false;
        glow.Picture = CardRing.Glow;
    });

    public void AdjustToLayout()
    {
        Node.SizeDelta = new Vector2(Layout.CardWidthWithScale, Layout.CardHeightWithScale);
        if (Card.ContainerType == ContainerType.DECK) Node.AnchoredPosition = Layout.GetCardPositionInDeck();
    }

    /// <summary>A card that shows its other side turns over: on its way if it is about to travel, else where it lies.</summary>
    public void ChangeCardImage()
    {
        if (turn.Begin(canBeSeen: IsRunning && !HasUncompletedFlip)) Run(TurnInPlace());
    }

    private IEnumerator<Wait?> TurnInPlace()
    {
        for (var start = World!.PreciseTime; turn.IsUnderWay && !HasUncompletedMovement; turn.Show(World!.SecondsSince(start) / TurnSeconds)) yield return null;
    }

    public void DisableGO() => Node.IsActive = false;

    public void SetHighlight(bool shouldHighlight)
    {
        if (isHighlighted == shouldHighlight) return;
        isHighlighted = shouldHighlight;
        image.Color = Hub.GetCardHighlightColor(shouldHighlight);
    }

    /// <summary>The tints themselves have changed.</summary>
    public void RefreshHighlight()
    {
        if (isHighlighted is { } highlighted) image.Color = Hub.GetCardHighlightColor(highlighted);
    }

    /// <summary>Nothing of it can be seen, so it isn't drawn.</summary>
    public bool IsCovered { set => image.Shown = !value; }

    /// <summary>Its shadow falls only around what the card above leaves free.</summary>
    /// <param name="step">From this card to the one above.</param>
    public void LieBelow(Vector2 step)
    {
        const float besideCorners = 0.02f;
        var part = step.X != 0 ? Math.Abs(step.X) / Node.Width : Math.Abs(step.Y) / Node.Height;
        image.Rim = part is 0 or > 1 - besideCorners || (step.X != 0 && step.Y != 0) ? WholeRim
            : (step.X > 0 ? RimSide.Left : step.X < 0 ? RimSide.Right : step.Y < 0 ? RimSide.Top : RimSide.Bottom, part + besideCorners);
    }

    // What the animations do

    public void MoveWasQueued(Move move)
    {
        if (move.MoveType == MoveType.FLIP) uncompletedFlips++;
        uncompletedMoves++;

        // The next tap on the stock is meant for the card below.
        if (move.OriginConnector is StockUIConnector) image.Touchable = false;
    }

    public void MoveWasCompleted(Move move)
    {
        if (move.MoveType == MoveType.FLIP) uncompletedFlips--;
        uncompletedMoves--;
        if (uncompletedMoves == 0) image.Touchable = true;
    }

    public void StartMovement(Move move)
    {
        Movement.StopShaking(this);
        Movement.StopJump(this);
        movesFrom = Node.AnchoredPosition;
        scaleBeforeMove = Node.Scale.X;
        if (move.MoveType == MoveType.FLIP) return;
        IsInMovement = true;
        IsCovered = move.Delay > 0;
        image.Rim = WholeRim;
        Node.MoveToFront();
        if (move.MoveType == MoveType.HINT) hint!.Alpha = 1;
    }

    /// <returns>True when the move is over.</returns>
    public bool ShowMovement(Move move, float elapsed)
    {
        if (move.MoveType == MoveType.FLIP) return ShowFlip(move, elapsed);
        IsCovered = elapsed < 0 || (move.IsCovered && elapsed < move.Duration);
        var way = move.Duration > 0 ? Math.Clamp(elapsed / move.Duration, 0, 1) : 1;
        Node.AnchoredPosition = CalyraCommon.SmootherStep(movesFrom, move.DestinationPosition, way);
        Node.Scale = new Vector2(float.Lerp(scaleBeforeMove, 1, way));
        if (turn.IsUnderWay) turn.Show(move.Duration > 0 ? Math.Max(0, elapsed) / move.Duration / TurnPartOfWay : 1);
        if (move.MoveType == MoveType.HINT) ShowRingOfRun();
        if (elapsed < move.Duration || (move.MoveType == MoveType.HINT && !ShowHintFading(elapsed - move.Duration))) return false;
        IsInMovement = false;
        return true;
    }

    private bool ShowFlip(Move move, float elapsed)
    {
        var turned = elapsed / move.Duration;
        turn.Show(turned);
        if (turned >= 0.5f)
        {
            isHighlighted = move.CardShouldBeHighlightedAfterFlip;
            RefreshHighlight();
        }
        return turned >= 1;
    }

    /// <summary>For the cards that won a journey's level. Stopped, it lies in its place again.</summary>
    public IEnumerator<Wait?> JumpForJoy()
    {
        var (glow, home) = (AddGlow(), Node.AnchoredPosition);
        try
        {
            Run(CalyraCommon.FadeImage(glow, 0.5f, 0, 1));
            for (var jump = 0; jump < 2; jump++) yield return Run(CalyraCommon.Jump(Node, 60));
            yield return Run(CalyraCommon.FadeImage(glow, 0.5f, 1, 0));
        }
        finally
        {
            Node.AnchoredPosition = home;
            glow.Node.Destroy();
        }
    }
}
