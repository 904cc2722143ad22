namespace Calyra.Solitaire;

public static partial class CalyraCommon
{
    public static string ReverseString(string text)
    {
        var characters = text.ToCharArray();
        Array.Reverse(characters);
        return new string(characters);
    }
}
