namespace Calyra.Solitaire;

/// <summary>The vertical part of a text field's alignment.</summary>
public enum VerticalAlignment { TOP = 256, MIDDLE = 512, BOTTOM = 1024, BASELINE = 2048, GEOMETRY = 4096, CAPLINE = 8192 }
