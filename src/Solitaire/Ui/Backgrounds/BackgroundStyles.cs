/*
 * Lists the tables a player can have, each with its id, name, colours and the recipe that paints
 * it. Calls such as Wood(planks: 5) run once while the list is built and return the recipe;
 * Background runs that recipe at each drawing. Background also indexes the list by id when it is
 * first used, so a repeated id would throw there and an id missing here cannot be looked up.
 */
using static Calyra.Solitaire.BackgroundRecipes;

namespace Calyra.Solitaire;

public static class BackgroundStyles
{
    /// <summary>
    /// The id also seeds the random numbers, so a new id changes the look of a table that uses
    /// them. Give as many colours as the recipe reads: two for most, three for Ridges. The first
    /// and last also decide the colour of badges. Rim is 0.20 unless stated, and the wooden tables
    /// double it.
    /// </summary>
    public static readonly IReadOnlyList<BackgroundStyle> All =
    [
        new(600, "Lagoon",          "#176164 #0A3440",         LeafFan("#FFFFFF", 0.07f)),
        new(601, "Plum Velvet",     "#57305F #26122F",         Felt),
        new(602, "Ink Harbour",     "#274673 #0F1E3B",         Felt),
        new(603, "Clover Felt",     "#2F8050 #154A30",         Felt),
        new(604, "Terracotta",      "#B45F45 #7A3728",         Felt),
        new(605, "Slate",           "#5D6C7C #37424F",         Felt),
        new(606, "Walnut",          "#6E4A33 #2F1B10",         Wood(planks: 5), Rim: 0.40f),
        new(607, "Driftwood",       "#8A8378 #4C463F",         Wood(planks: 6), Rim: 0.40f),
        new(608, "Cherry Wood",     "#8E4736 #43180F",         Wood(planks: 4), Rim: 0.40f),
        new(609, "Quiet Bay",       "#4E9DB8 #1A5278",         Waves(bands: 7, height: 26, periods: 1.4f)),
        new(610, "Evening Tide",    "#C9737F #4A3A78",         Waves(bands: 7, height: 30, periods: 1.2f)),
        new(611, "Mint Surf",       "#5DAE9C #22706B",         Waves(bands: 6, height: 22, periods: 1.8f)),
        new(612, "First Stars",     "#141C3D #2E3F78 #6C5A93", NightSky()),
        new(613, "Northern Lights", "#0C1B33 #123A50 #1A5560", NightSky(AddRibbons)),
        new(614, "Moonrise",        "#232B55 #48508C #8E7FAE", NightSky(AddMoon)),
        new(615, "Blue Ridge",      "#5F93BC #8DB4CC #234F74", Ridges()),
        new(616, "Rose Dawn",       "#8A6FA6 #D9959A #5A3F73", Ridges("#FFE2C0")),
        new(617, "Pine Valley",     "#5E9C97 #86B9A8 #1F5147", Ridges()),
        new(618, "Fern Shade",      "#2C6B4F #153D2E",         ScatteredLeaves("#3F8F63 #37805A #58A673")),
        new(619, "Autumn Path",     "#8A5A3C #4C2C1E",         ScatteredLeaves("#D98E3F #C4622F #E0B04F")),
        new(620, "Olive Grove",     "#74804F #444D2B",         ScatteredLeaves("#93A065 #A9B57A #858F55")),
        new(621, "Harlequin",       "#7A4468 #43203C",         Tiles(Diamonds)),
        new(622, "Honeycomb",       "#A8752E #6B4314",         Tiles(Hexagons)),
        new(623, "Paper Kites",     "#3E7C93 #1F4A60",         Tiles(Kites)),
        new(624, "Amber Dunes",     "#D2995A #8A4F32",         Waves(bands: 5, height: 70, periods: 0.8f, from: 0.16f)),
        new(625, "Snow Drift",      "#8DAFC8 #486F92",         Waves(bands: 5, height: 60, periods: 0.9f, from: 0.14f)),
        new(626, "Contour Map",     "#55795F #2F4B3B",         Contours("#F4F0D8")),
        new(627, "Lilac Petals",    "#7F6BB0 #4A3B78",         LeafFan("#FFFFFF", 0.10f)),
        new(628, "Night Mode",      "#1B2130 #0C0F17",         LeafFan("#9FB4E8", 0.035f)),
    ];
}
