/*
 * Builds the game's sound effects once, when the class is initialised, and keeps them in static
 * fields. Each field lists layers made by Paper, Air, Thud, Wood and Bell, and Make wraps them in
 * a SoundRecipe with a share of room and gives the Sound its name. Wood and Bell take a step of
 * the scale, which Note turns into a frequency; Thud takes a frequency, Paper and Air the two ends
 * of a filter sweep. Delays count in seconds from the start of the sound, so the layers of one
 * list overlap freely and their order in it sets no timing.
 */
using System.Runtime.CompilerServices;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>
/// Every effect as a recipe of four materials: paper, wood, bells and air. All notes are of one scale without half
/// steps, so that whatever sounds together agrees.
/// </summary>
public static class SoundEffects
{
    /// <summary>In the sounds of a card that is laid down.</summary>
    internal const float SecondsToThud = 0.08f;

    /// <summary>
    /// The frequency of step 0 in hertz. Note derives the others from it, so a change here moves
    /// the wood and the bells together but leaves the thuds, whose frequencies are written out.
    /// </summary>
    private const float LowestC = 261.63f;

    /// <summary>
    /// Semitones above C for the five steps of an octave. Step 7 is one octave and entry 2, so
    /// 261.63 × 2^(1 + 4/12), about 659 Hz. A negative step would index outside the array. The
    /// field must stand above the sounds: static fields are initialised in the order of the text,
    /// and below them it would still be null when the first Wood asks for its note.
    /// </summary>
    private static readonly int[] SemitonesOfScale = [0, 2, 4, 7, 9];

    // When each of the four aces of the results is in its place, or begins to turn.
    private static readonly float[] AcesLand = [0.07f, 0.25f, 0.43f, 0.61f], AcesTurn = [0.2f, 0.4f, 0.6f, 0.8f];

    // Cards
    public static readonly Sound PickupCardClip = Make([Paper(0.30f, 0.06f, 1700, 2500)]);
    /// <summary>
    /// The thud marks the landing, SecondsToThud after the start. The constant is internal so that
    /// other classes can time a movement by it.
    /// </summary>
    public static readonly Sound MoveToPileClip = Make([Paper(0.28f, 0.08f, 3000, 1500), Thud(0.34f, 170, SecondsToThud)]);
    /// <summary>
    /// Here the paper sweeps upwards, where a move to a pile sweeps downwards, and the thud is
    /// lighter and higher: that tells the two apart.
    /// </summary>
    public static readonly Sound MoveToWasteClip = Make([Paper(0.32f, 0.09f, 1800, 3400), Thud(0.22f, 210, SecondsToThud)]);
    /// <summary>
    /// Slower paper and a lower thud than for a move that succeeds.
    /// </summary>
    public static readonly Sound DragRevertedClip = Make([Paper(0.32f, 0.12f, 3000, 1300), Thud(0.32f, 150, SecondsToThud)]);
    public static readonly Sound UndoClip = Make([Paper(0.24f, 0.11f, 2600, 1400), Wood(0.12f, 2, 0.03f, 0.2f)]);
    /// <summary>
    /// Two knocks 0.07 s apart, the second lower in both materials: the thud goes from 190 to 170
    /// and the wood from step 4 to step 2.
    /// </summary>
    public static readonly Sound UnmovableCardClickedClip = Make(
        [Thud(0.24f, 190), Wood(0.28f, 4, 0, 0.12f), Thud(0.20f, 170, 0.07f), Wood(0.28f, 2, 0.07f, 0.14f)]);
    public static readonly Sound EmptyStockClip = Make([Thud(0.28f, 160), Wood(0.28f, 2, 0, 0.14f), Paper(0.34f, 0.06f, 1200, 800)]);
    /// <summary>
    /// Three sheets start 0.03 s apart, each brighter than the one before, and the thud at 0.11 s
    /// closes the stack.
    /// </summary>
    public static readonly Sound WasteBackToStockClip = Make(
        [Paper(0.28f, 0.08f, 1500, 2600), Paper(0.28f, 0.08f, 1700, 2900, 0.03f), Paper(0.28f, 0.08f, 1900, 3200, 0.06f), Thud(0.32f, 160, 0.11f)]);
    /// <summary>
    /// Nine cards start 0.062 s apart, the first at 0.08 s and the last at 0.08 + 8 × 0.062 = 0.576
    /// s, just before the thud at 0.63 s. Volume alternates between two values and the filter's
    /// start runs through three, so a combination comes back only after six cards and the row
    /// doesn't sound like one sample repeated.
    /// </summary>
    public static readonly Sound DealFromDeckClip = Make([.. Enumerable.Range(0, 9).Select(card =>
        Paper(0.26f + card % 2 * 0.05f, 0.08f, 1900 + card % 3 * 250, 3100, 0.08f + card * 0.062f)), Thud(0.40f, 165, 0.63f)]);

    /// <summary>The row's first card brings the thud.</summary>
    public static readonly Sound SpiderDealClip = Make([.. Enumerable.Range(0, 6).Select(card =>
        Paper(0.22f + card % 2 * 0.05f, 0.06f, 1900 + card % 3 * 250, 3100, card * 0.03f))]);

    // Foundations
    public static readonly IReadOnlyList<Sound> MoveToFoundationClip = [.. Enumerable.Range(0, 10).Select(Foundation)];
    /// <summary>
    /// The steps climb from 0 to 7 and come back to 2, not to 0, so that an index that wraps round
    /// doesn't sound the lowest note twice in a row.
    /// </summary>
    public static readonly IReadOnlyList<Sound> MoveToFoundationInAutoCompleteClip = [.. new[] { 0, 2, 3, 5, 7, 5, 3, 2 }.Select(Foundation)];
    /// <summary>
    /// Steps 5, 7, 8 and 10 are C, E, G and the next C: a chord broken upwards, 0.07 s a note, over
    /// one long sweep of paper.
    /// </summary>
    public static readonly Sound SpiderFoundationClip = Make(
        [Wood(0.26f, 5), Wood(0.26f, 7, 0.07f), Wood(0.26f, 8, 0.14f), Wood(0.28f, 10, 0.21f), Paper(0.20f, 0.25f, 1500, 3000)], room: 0.25f);

    // Wins
    public static readonly Sound AllCardsInFoundationEndGameClip = Make(
        [Wood(0.24f, 5), Wood(0.24f, 8, 0.08f), Bell(0.20f, 10, 0.16f, 1.1f)], room: 0.3f);
    /// <summary>
    /// The wood climbs to step 10, dips to 8 and returns at 0.77 s. At 0.98 s three bells and a low
    /// C of wood start together as the closing chord; their delays must stay equal, or it falls
    /// apart.
    /// </summary>
    public static readonly Sound GameWonSecondPartClip = Make(
        [Wood(0.24f, 5), Wood(0.24f, 7, 0.14f), Wood(0.24f, 8, 0.28f), Wood(0.26f, 10, 0.42f), Wood(0.22f, 8, 0.63f), Wood(0.26f, 10, 0.77f),
        Bell(0.16f, 12, 0.98f, 1.9f), Bell(0.13f, 10, 0.98f, 1.9f), Bell(0.11f, 8, 0.98f, 1.9f), Wood(0.24f, 0, 0.98f, 1.0f)], room: 0.4f);
    /// <summary>
    /// Thirteen ticks spread over one second, the last at 12/13, about 0.92 s, and a higher note at
    /// 1 s ends the count. The divisor has to be a float: whole numbers would put every tick at 0.
    /// </summary>
    public static readonly Sound GameWonPointsCountClip = Make(
        [.. Enumerable.Range(0, 13).Select(tick => Wood(0.20f, 7, tick / 13f, 0.07f)), Wood(0.24f, 10, 1, 0.14f)]);
    public static readonly Sound Confetti = Make([Air(0.22f, 0.35f, 700, 2600), Paper(0.16f, 0.12f, 3000, 4200, 0.10f), Paper(0.13f, 0.12f, 3300, 4600, 0.19f)]);

    // The aces above the results of a win, and muted those of a loss
    public static readonly Sound CardAnimationDrop = Make(
        [.. AcesLand.SelectMany(at => new[] { Thud(0.36f, 180, at), Paper(0.24f, 0.05f, 2600, 1500, at - 0.02f) })]);
    public static readonly Sound CardAnimationRotate = Make([.. AcesTurn.Select(at => Air(0.18f, 0.14f, 900, 2100, at))]);
    public static readonly Sound CardAnimationPop = Make([Wood(0.24f, 8, 0, 0.12f), Paper(0.12f, 0.04f, 3000, 2000)]);
    /// <summary>
    /// The same landing times as for a win, but with lower thuds, and dull wood in place of the
    /// paper.
    /// </summary>
    public static readonly Sound CardAnimationDropLost = Make(
        [.. AcesLand.SelectMany(at => new[] { Thud(0.28f, 160, at), Wood(0.24f, 2, at, 0.12f) })]);
    /// <summary>
    /// The air sweeps down here; after a win it sweeps up.
    /// </summary>
    public static readonly Sound CardAnimationRotateLost = Make([.. AcesTurn.Select(at => Air(0.14f, 0.15f, 1300, 600, at))]);
    public static readonly Sound CardAnimationPopLost = Make([Wood(0.24f, 2, 0, 0.14f)]);

    // Screens
    public static readonly Sound HintClip = Make([Wood(0.17f, 8, 0, 0.3f), Wood(0.17f, 10, 0.09f, 0.35f)], room: 0.2f);
    public static readonly Sound OpenMenuClip = Make([Wood(0.28f, 5, 0, 0.14f), Thud(0.20f, 190)]);
    /// <summary>
    /// Answers OpenMenuClip two steps lower and with a lower thud, so the pair sounds like opening
    /// and shutting.
    /// </summary>
    public static readonly Sound CloseMenuClip = Make([Wood(0.28f, 3, 0, 0.14f), Thud(0.20f, 160)]);
    public static readonly Sound ToggleClip = Make([Wood(0.28f, 5, 0, 0.10f), Wood(0.22f, 7, 0.035f, 0.10f)]);
    public static readonly Sound FocusOnElement = Make([Wood(0.28f, 5, 0, 0.14f)]);
    public static readonly Sound SlideInOrOut = Make([Air(0.24f, 0.20f, 800, 1700)]);
    public static readonly Sound SlideboxMove = Make([Air(0.20f, 0.16f, 1000, 1800)]);
    public static readonly Sound WhooshIn = Make([Air(0.26f, 0.26f, 600, 1900)]);
    /// <summary>
    /// WhooshIn with the ends of its sweep exchanged. Change both together to keep them a pair.
    /// </summary>
    public static readonly Sound WhooshOut = Make([Air(0.26f, 0.26f, 1900, 600)]);

    // Daily challenges
    public static readonly Sound DailyChallengeEndGamePopupOpenedClip = Make([Wood(0.20f, 5), Bell(0.16f, 8, 0.09f, 0.8f)], room: 0.3f);
    public static readonly Sound DailyChallengeHighscoreReveal = Make([Wood(0.20f, 7), Bell(0.16f, 10, 0.08f, 0.8f)], room: 0.3f);

    // The mascot's stories
    public static readonly Sound KivStoriesRevealPiece = Make([Paper(0.26f, 0.10f, 1800, 3000), Wood(0.20f, 8, 0.06f)], room: 0.2f);
    public static readonly Sound KivStoriesRewardedCardGrow = Make([Air(0.18f, 0.35f, 500, 1600), Wood(0.14f, 7, 0.20f)]);
    public static readonly Sound KivStoriesRewardedCardFlyToFunButton = Make([Air(0.24f, 0.30f, 900, 2400)]);
    public static readonly Sound KivStoriesFunButtonGlow = Make([Bell(0.14f, 10, 0, 0.7f)], room: 0.3f);
    public static readonly Sound KivStoriesIconGlow = Make([Bell(0.13f, 8, 0, 0.7f)], room: 0.3f);
    public static readonly Sound KivStoriesCardGlow = Make([Bell(0.13f, 9, 0, 0.8f)], room: 0.3f);
    public static readonly Sound KivStoriesCardRotate = Make([Air(0.18f, 0.18f, 900, 2000), Paper(0.18f, 0.07f, 2500, 1700, 0.10f)]);
    public static readonly Sound KivStoriesMoveToFirstCard = Make([Air(0.22f, 0.30f, 1900, 700)]);
    public static readonly Sound KivStoriesScrollBetweenCards = Make([Paper(0.30f, 0.11f, 1700, 2600)]);
    public static readonly Sound KivStoriesAlbumCompleted = Make(
        [Wood(0.22f, 5), Wood(0.22f, 8, 0.11f), Wood(0.22f, 10, 0.22f), Bell(0.16f, 12, 0.36f, 1.4f), Bell(0.12f, 10, 0.36f, 1.4f)], room: 0.4f);

    // Journeys and rewards
    public static readonly Sound JourneyBannerWhoosh = Make([Air(0.26f, 0.32f, 500, 1500), Thud(0.20f, 150, 0.24f)]);
    public static readonly Sound JourneyLevelProgress = Make([Wood(0.20f, 5), Wood(0.20f, 7, 0.10f)], room: 0.2f);
    public static readonly Sound GettingRegularToken = Make([Wood(0.20f, 8), Bell(0.14f, 11, 0.07f, 0.8f)], room: 0.3f);
    /// <summary>
    /// Climbs higher and rings longer than a regular token, whose bell is at step 11.
    /// </summary>
    public static readonly Sound GettingThirdToken = Make([Wood(0.20f, 7), Wood(0.20f, 9, 0.09f), Bell(0.16f, 12, 0.18f, 1.1f)], room: 0.3f);
    public static readonly Sound JourneyCompleted = Make(
        [Wood(0.22f, 5), Wood(0.22f, 7, 0.12f), Wood(0.22f, 10, 0.24f), Bell(0.16f, 12, 0.40f, 1.6f), Bell(0.12f, 8, 0.40f, 1.6f)], room: 0.4f);
    public static readonly Sound ClaimReward = Make([Wood(0.22f, 5), Wood(0.22f, 10, 0.09f), Bell(0.16f, 10, 0.20f, 1.0f)], room: 0.35f);

    /// <summary>
    /// Passes its name itself, since the caller's name would be "Foundation" for every step. Steps
    /// used in both foundation lists give separate sounds with the same name.
    /// </summary>
    private static Sound Foundation(int step) =>
        Make([Paper(0.10f, 0.05f, 2800, 1700, 0.03f), Wood(0.26f, step, SecondsToThud)], room: 0.18f, $"Foundation {step}");

    /// <summary>
    /// For a field's initialiser the compiler fills in the field's name, so renaming a field
    /// renames its sound.
    /// </summary>
    private static Sound Make(SoundLayer[] layers, float room = 0, [CallerMemberName] string name = "") =>
        new(name, new SoundRecipe(layers) { Room = room });

    /// <summary>Step 0 is the C below the middle of the scale; five steps are an octave.</summary>
    private static float Note(int step) => LowestC * MathF.Pow(2, step / 5 + SemitonesOfScale[step % 5] / 12f);

    // The ear takes high notes for louder.
    private static float EqualLoudness(int step) => MathF.Sqrt(Note(5) / Note(step));

    // A filter leaves little of noise: the factors make equal volumes sound equally loud.

    private static SoundLayer Paper(float volume, float length, float from, float to, float delay = 0) => new(SoundShape.Noise)
    {
        Volume = volume * 2.2f, Delay = delay, Attack = length * 0.35f, Decay = length * 1.6f,
        Filter = SoundFilter.BandPass, Cutoff = from, CutoffEnd = to, Resonance = 0.8f,
    };

    /// <summary>
    /// Length is a measure, not the duration: attack and decay together make 1.7 times as much,
    /// 0.595 s for a length of 0.35. The attack takes a larger share than in Paper, so air swells
    /// where paper flicks.
    /// </summary>
    private static SoundLayer Air(float volume, float length, float from, float to, float delay = 0) => new(SoundShape.Noise)
    {
        Volume = volume * 3.2f, Delay = delay, Attack = length * 0.5f, Decay = length * 1.2f,
        Filter = SoundFilter.BandPass, Cutoff = from, CutoffEnd = to, Resonance = 1.4f,
    };

    /// <summary>
    /// The given frequency is where the pitch ends. It starts half as high again, so 170 falls from
    /// 255, and that drop makes the blow.
    /// </summary>
    private static SoundLayer Thud(float volume, float frequency, float delay = 0) => new(SoundShape.Sine)
    {
        Volume = volume, Delay = delay, Attack = 0.003f, Decay = 0.13f, Frequency = frequency * 1.5f, FrequencyEnd = frequency, Partials = [1, 2.57f],
    };

    /// <summary>
    /// Volume is evened out by step: step 5 keeps its own, step 0 gets 1.41 times as much and step
    /// 10 only 0.71. Sounds can therefore use one volume for a whole run of notes.
    /// </summary>
    private static SoundLayer Wood(float volume, int step, float delay = 0, float decay = 0.5f) => new(SoundShape.Sine)
    {
        Volume = volume * EqualLoudness(step), Delay = delay, Attack = 0.003f, Decay = decay, Frequency = Note(step), Partials = [1, 2.57f, 4.9f],
    };

    /// <summary>
    /// Takes the volume as written, without EqualLoudness, so high bells have to be given low
    /// volumes by hand. Delay and decay have no defaults, because the length of the ringing, 0.7 to
    /// 1.9 s here, is chosen for each sound.
    /// </summary>
    private static SoundLayer Bell(float volume, int step, float delay, float decay) => new(SoundShape.Sine)
    {
        Volume = volume, Delay = delay, Attack = 0.006f, Decay = decay, Frequency = Note(step), Partials = [1, 2.76f, 5.4f],
    };
}
