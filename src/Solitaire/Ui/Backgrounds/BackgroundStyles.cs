using static Calyra.Solitaire.BackgroundRecipes;

namespace Calyra.Solitaire;

public static class BackgroundStyles
{
    public static readonly IReadOnlyList<BackgroundStyle> All =
    [
        new(600, "Lagoon",          LeafFan("#176164 #0A3440", "#FFFFFF", 0.07f)),
        new(601, "Plum Velvet",     Felt("#57305F #26122F")),
        new(602, "Ink Harbour",     Felt("#274673 #0F1E3B")),
        new(603, "Clover Felt",     Felt("#2F8050 #154A30")),
        new(604, "Terracotta",      Felt("#B45F45 #7A3728")),
        new(605, "Slate",           Felt("#5D6C7C #37424F")),
        new(606, "Walnut",          Wood("#6E4A33 #2F1B10", planks: 5), Rim: 0.40f),
        new(607, "Driftwood",       Wood("#8A8378 #4C463F", planks: 6), Rim: 0.40f),
        new(608, "Cherry Wood",     Wood("#8E4736 #43180F", planks: 4), Rim: 0.40f),
        new(609, "Quiet Bay",       Waves("#4E9DB8 #1A5278", bands: 7, height: 26, periods: 1.4f)),
        new(610, "Evening Tide",    Waves("#C9737F #4A3A78", bands: 7, height: 30, periods: 1.2f)),
        new(611, "Mint Surf",       Waves("#5DAE9C #22706B", bands: 6, height: 22, periods: 1.8f)),
        new(612, "First Stars",     NightSky("#141C3D #2E3F78 #6C5A93")),
        new(613, "Northern Lights", NightSky("#0C1B33 #123A50 #1A5560", AddRibbons)),
        new(614, "Moonrise",        NightSky("#232B55 #48508C #8E7FAE", AddMoon)),
        new(615, "Blue Ridge",      Ridges("#5F93BC #8DB4CC #234F74")),
        new(616, "Rose Dawn",       Ridges("#8A6FA6 #D9959A #5A3F73", "#FFE2C0")),
        new(617, "Pine Valley",     Ridges("#5E9C97 #86B9A8 #1F5147")),
        new(618, "Fern Shade",      ScatteredLeaves("#2C6B4F #153D2E", "#3F8F63 #37805A #58A673")),
        new(619, "Autumn Path",     ScatteredLeaves("#8A5A3C #4C2C1E", "#D98E3F #C4622F #E0B04F")),
        new(620, "Olive Grove",     ScatteredLeaves("#74804F #444D2B", "#93A065 #A9B57A #858F55")),
        new(621, "Harlequin",       Tiles("#7A4468 #43203C", Diamonds)),
        new(622, "Honeycomb",       Tiles("#A8752E #6B4314", Hexagons)),
        new(623, "Paper Kites",     Tiles("#3E7C93 #1F4A60", Kites)),
        new(624, "Amber Dunes",     Waves("#D2995A #8A4F32", bands: 5, height: 70, periods: 0.8f, from: 0.16f)),
        new(625, "Snow Drift",      Waves("#8DAFC8 #486F92", bands: 5, height: 60, periods: 0.9f, from: 0.14f)),
        new(626, "Contour Map",     Contours("#55795F #2F4B3B", "#F4F0D8")),
        new(627, "Lilac Petals",    LeafFan("#7F6BB0 #4A3B78", "#FFFFFF", 0.10f)),
        new(628, "Night Mode",      LeafFan("#1B2130 #0C0F17", "#9FB4E8", 0.035f)),
    ];
}
