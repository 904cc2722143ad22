/*
 * Stacks two images that ignore touches on a node: a ground that stands for the achievement's
 * group, and the sign of the achievement itself. On only builds the empty layers, so Show has to
 * follow before anything is seen. Show can be called again, as it sets both pictures and the
 * fading anew.
 */
using Calyra.Engine;
using static Calyra.Solitaire.AchievementDifficulty;

namespace Calyra.Solitaire;

/// <summary>The sign of an achievement on the metal of its group.</summary>
public sealed class AchievementBadge : Component
{
    private const float DrawnIn = 96, Faded = 0.38f;

    private Image ground = null!, sign = null!;

    public static AchievementBadge On(Node place)
    {
        var made = place.Add<AchievementBadge>();
        (made.ground, made.sign) = (Layer("Ground"), Layer("Sign"));
        return made;

        Image Layer(string name)
        {
            var layer = new Node(name, place).Fill().Add<Image>();
            layer.Touchable = false;
            return layer;
        }
    }

    /// <summary>
    /// An achievement still open gets the locked ground whatever its group, and its sign at 0.38 of
    /// full opacity.
    /// </summary>
    public void Show(AchievementType achievement, bool isAchieved)
    {
        ground.Picture = Drawings.Shared("progress/badge-grounds", isAchieved ? GroundOf(StatisticsManager.GroupOf(achievement)) : "ground-locked", DrawnIn);
        sign.Picture = Drawings.Shared("progress/badges", achievement.ToString(), DrawnIn);
        sign.Alpha = isAchieved ? 1 : Faded;
    }

    private static string GroundOf(AchievementDifficulty group) => group switch
    {
        MEDIUM => "ground-silver",
        HARD => "ground-gold",
        UNLIMATE => "ground-platinum",
        FREECELL_GAMES => "ground-freecell",
        _ => "ground-bronze",
    };
}
