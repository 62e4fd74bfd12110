using Kestrane.Game.Core.Boosters;
using Kestrane.Game.WordGame.Board;
using Kestrane.Game.WordGame.Help;
using Kestrane.Game.WordGame.Tutorial;
using Kestrane.Game.WordGame.Wheel;
using SkiaSharp;

namespace Kestrane.Game.WordGame;

/// <summary>The screen that levels are played on, with the parts of it that others ask for.</summary>
public sealed class CanvasObjectsManager : Component
{
    /// <summary>The tint of boosters that the player can use.</summary>
    public static readonly SKColor UnlockedBoosterColor = 0xFFFFFFFF;

    /// <summary>The tint of those that come with a later level.</summary>
    public static readonly SKColor LockedBoosterColor = 0xFF7E7E7E;

    public required GameLook Look { get; init; }

    /// <summary>What lies behind everything.</summary>
    public required Image BgImage { get; init; }

    /// <summary>The level's name.</summary>
    public required Label LevelNameText { get; init; }

    /// <summary>Opens the meanings of the words that were found; there once there is one.</summary>
    public required Node DictionaryIcon { get; init; }

    /// <summary>Opens the offer that players can take once; there until they have.</summary>
    public required Node FreeCoinsButtonGO { get; init; }

    /// <summary>Leads home. In the classic interface, which has no home screen, it only closes a daily puzzle.</summary>
    public required Node BackButton { get; init; }

    public required WordRegion Board { get; init; }

    public required Pan Wheel { get; init; }

    public required BoosterBar Help { get; init; }

    public required Node[] ShakeableObjects { get; init; }

    /// <summary>Shows a landscape, unless the look has none.</summary>
    public void ShowBackground(int number)
    {
        var landscape = Background.Numbered(number) ?? Background.Numbered(1)!;
        BgImage.Painting = Look.Ground ?? landscape;
        Board.SetTone(Look.Ground is null ? landscape.Tone : Palette.Umber);
    }

    /// <summary>Shows a newcomer how to play, here and now.</summary>
    public void Guide() => Node.Part("Guide", Fill()).Add(new FirstLevelGuide(this));

    /// <summary>Shows what each booster costs now, and how many the player has.</summary>
    public void UpdateBoosterPrices() => Help.UpdatePrices();

    /// <summary>Shows those boosters that the player has.</summary>
    public void UpdateBoosterVisibility() => Help.UpdateVisibility();

    /// <summary>Shows the player a booster that they do not know yet, one at a time.</summary>
    public void TryShowBoosterFtue() => Help.IntroduceNew();

    /// <summary>Shows the player what a booster does, unless it is not there.</summary>
    public bool ShowBoosterFtue(BoosterType type) => Help.Introduce(type);

    /// <summary>Shows it also to those who have seen it before, for developers.</summary>
    public bool DebugReplayBoosterFtue(BoosterType type)
    {
        if (!Node.IsActive)
        {
            Log.Warning("[BoosterFtue] Cannot replay FTUE because CanvasObjectsManager is not active.");
            return false;
        }
        BoosterPrefs.ResetBoosterFtueSeen(type);
        return ShowBoosterFtue(type);
    }

    /// <summary>Ends the level as it is, for developers.</summary>
    public void LoadNextLevel() => Board.DebugForceCompleteLevel();

    /// <summary>Lets everything but the landscape vanish, for the level-complete screen to stand on.</summary>
    public void FadeToLandscape()
    {
        foreach (var part in Node.Children.Where(part => part != BgImage.Node))
            part.GetOrAdd<FadeGroup>().FadeTo(0, 0.2);
    }

    /// <summary>Shakes board and wheel.</summary>
    public void Shake()
    {
        foreach (var part in ShakeableObjects)
            part.ShakePosition(new(16), 0.2, vibrato: 30);
    }
}
