using System.Numerics;

namespace Calyra.Engine;

/// <summary>
/// The rectangle of a node. Its size and place follow the anchors, which are fractions of the parent's
/// rectangle; y grows upward and angles turn counter-clockwise. Turning about the vertical or horizontal axis
/// squeezes the rectangle by the angle's cosine; there is no perspective.
/// </summary>
public sealed partial class Node
{
    private static readonly Vector2 Middle = new(0.5f, 0.5f);

    private Vector2 anchorMin = Middle;
    private Vector2 anchorMax = Middle;
    private Vector2 pivot = Middle;
    private Vector2 anchoredPosition;
    private Vector2 sizeDelta = new(100, 100);
    private Vector2 scale = Vector2.One;
    private Vector3 rotation;

    public Vector2 AnchorMin { get => anchorMin; set => Set(ref anchorMin, value, resizes: true); }
    public Vector2 AnchorMax { get => anchorMax; set => Set(ref anchorMax, value, resizes: true); }
    public Vector2 Pivot { get => pivot; set => Set(ref pivot, value, resizes: false); }
    public Vector2 AnchoredPosition { get => anchoredPosition; set => Set(ref anchoredPosition, value, resizes: false); }
    public Vector2 Scale { get => scale; set => Set(ref scale, value, resizes: false); }

    /// <summary>The size beyond the anchors: with both anchors in one point, the size itself.</summary>
    public Vector2 SizeDelta { get => sizeDelta; set => Set(ref sizeDelta, value, resizes: true); }

    /// <summary>Euler angles in degrees: Z turns on the screen, X and Y tilt away from it.</summary>
    public Vector3 Rotation
    {
        get => rotation;
        set
        {
            if (rotation == value) return;
            rotation = value;
            World?.Invalidate(this);
        }
    }

    private void Set(ref Vector2 field, Vector2 value, bool resizes)
    {
        if (field == value) return;
        field = value;
        World?.Invalidate(this);
        if (resizes) SizeChanged();
    }

    /// <summary>Children that stretch with this node may have something to lay out as well.</summary>
    private void SizeChanged()
    {
        LayoutChanged();
        if (Arranger is not null) return;
        foreach (var child in children)
            if (child.anchorMin != child.anchorMax) child.SizeChanged();
    }

    /// <summary>Puts both anchors in one point of the parent.</summary>
    public Vector2 Anchor { set { AnchorMin = value; AnchorMax = value; } }

    /// <summary>Fills the parent, less the margins.</summary>
    public Node Fill(float left = 0, float bottom = 0, float right = 0, float top = 0)
    {
        AnchorMin = Vector2.Zero;
        AnchorMax = Vector2.One;
        OffsetMin = new Vector2(left, bottom);
        OffsetMax = new Vector2(-right, -top);
        return this;
    }

    public Vector2 OffsetMin
    {
        get => anchoredPosition - sizeDelta * pivot;
        set
        {
            var max = OffsetMax;
            SizeDelta = max - value;
            AnchoredPosition = value + sizeDelta * pivot;
        }
    }

    public Vector2 OffsetMax
    {
        get => anchoredPosition + sizeDelta * (Vector2.One - pivot);
        set
        {
            var min = OffsetMin;
            SizeDelta = value - min;
            AnchoredPosition = min + sizeDelta * pivot;
        }
    }

    public Vector2 Size
    {
        get => anchorMin == anchorMax || Parent is null ? sizeDelta : sizeDelta + Parent.Size * (anchorMax - anchorMin);
        set => SizeDelta = Parent is null ? value : value - Parent.Size * (anchorMax - anchorMin);
    }

    public float Width { get => Size.X; set => Size = new Vector2(value, Size.Y); }
    public float Height { get => Size.Y; set => Size = new Vector2(Size.X, value); }

    /// <summary>The rectangle in the node's own space, whose origin is the pivot.</summary>
    public Rect Rect
    {
        get
        {
            var size = Size;
            return new Rect(-pivot.X * size.X, -pivot.Y * size.Y, size.X, size.Y);
        }
    }

    /// <summary>The pivot's place in the parent's space, whose origin is the parent's pivot.</summary>
    public Vector2 LocalPosition
    {
        get => Mirrored(AnchorPoint + anchoredPosition);
        set => AnchoredPosition = Mirrored(value) - AnchorPoint;
    }

    private Vector2 AnchorPoint
    {
        get
        {
            if (Parent is null) return Vector2.Zero;
            var fromPivot = anchorMin + (anchorMax - anchorMin) * pivot - Parent.pivot;
            return fromPivot == Vector2.Zero ? Vector2.Zero : Parent.Size * fromPivot;
        }
    }

    /// <summary>From this node's space into its parent's.</summary>
    public Matrix3x2 ToParent
    {
        get
        {
            var place = LocalPosition;
            var x = PointsAlongLines && IsMirrored ? -scale.X : scale.X;
            var y = scale.Y;
            if (rotation.Y != 0) x *= MathF.Cos(float.DegreesToRadians(rotation.Y));
            if (rotation.X != 0) y *= MathF.Cos(float.DegreesToRadians(rotation.X));
            if (rotation.Z == 0) return new Matrix3x2(x, 0, 0, y, place.X, place.Y);
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(rotation.Z));
            return new Matrix3x2(x * cos, x * sin, -y * sin, y * cos, place.X, place.Y);
        }
    }

    /// <summary>From this node's space into pixels of the window, counted from its lower left corner.</summary>
    public Matrix3x2 ToScreen
    {
        get
        {
            var matrix = ToParent;
            for (var above = Parent; above is not null; above = above.Parent) matrix *= above.ToParent;
            return matrix;
        }
    }

    public Vector2 ToScreenPoint(Vector2 local) => Vector2.Transform(local, ToScreen);

    public Vector2 FromScreenPoint(Vector2 screen) =>
        Matrix3x2.Invert(ToScreen, out var inverse) ? Vector2.Transform(screen, inverse) : Vector2.Zero;

    /// <summary>A point of this node's space in another node's, whatever canvas that lies on.</summary>
    public Vector2 PointIn(Node other, Vector2 local) => other.FromScreenPoint(ToScreenPoint(local));

    /// <summary>The pivot's place on the screen, in pixels.</summary>
    public Vector2 ScreenPosition
    {
        get => ToScreenPoint(Vector2.Zero);
        set => LocalPosition = Parent?.FromScreenPoint(value) ?? value;
    }

    /// <summary>Remembers where a node is seen while it changes its parent.</summary>
    private sealed record PlaceOnScreen(Vector2 Position, Vector2 Size, Vector2 Stretch, float Turn)
    {
        public static PlaceOnScreen Of(Node node) => new(node.ScreenPosition, node.Size, StretchOf(node), TurnOf(node));

        public void Restore(Node node)
        {
            node.Size = Size;
            var now = StretchOf(node);
            if (now.X != 0 && now.Y != 0) node.Scale *= Stretch / now;
            node.Rotation += new Vector3(0, 0, Turn - TurnOf(node));
            node.ScreenPosition = Position;
        }

        private static Vector2 StretchOf(Node node)
        {
            var stretch = node.scale;
            for (var above = node.Parent; above is not null; above = above.Parent) stretch *= above.scale;
            return stretch;
        }

        private static float TurnOf(Node node)
        {
            var turn = node.rotation.Z;
            for (var above = node.Parent; above is not null; above = above.Parent) turn += above.rotation.Z;
            return turn;
        }
    }
}
