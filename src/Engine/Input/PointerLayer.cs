namespace Calyra.Engine;

/// <summary>
/// Everything below its node comes and goes as a whole, over what lay there before: the second half of a double click isn't
/// meant for another layer than the first.
/// </summary>
public class PointerLayer : Component;
