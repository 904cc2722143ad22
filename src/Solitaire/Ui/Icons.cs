using System.Collections.Concurrent;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>The signs on buttons and rows, by name.</summary>
public static class Icons
{
    private const float Box = 48;

    private static readonly ConcurrentDictionary<string, SvgPicture> Known = new();

    public static SvgPicture Get(string name) => Known.GetOrAdd(name, static name => Drawings.Part("screens/icons", name, Box, Box));
}
