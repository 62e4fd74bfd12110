using Kestrane.Game.Core.Player.Boosters;
using Kestrane.Game.WordGame.Board;
using Kestrane.Game.WordGame.Help;
using Kestrane.Game.WordGame.Tutorial;
using Kestrane.Game.WordGame.Wheel;
using SkiaSharp;

namespace Kestrane.Game.WordGame;

/// <summary>The game screen, with references to the parts that other code needs.</summary>
public sealed class CanvasObjectsManager : Component
{
    /// <summary>The tint of boosters that the player can use.</summary>
    public static readonly SKColor UnlockedBoosterColor = 0xFFFFFFFF;

    /// <summary>The tint of locked boosters.</summary>
    public static readonly SKColor LockedBoosterColor = 0xFF7E7E7E;

    public required GameLook Look { get; init; }

    /// <summary>The background.</summary>
    public required Image BgImage { get; init; }

    /// <summary>The level's name.</summary>
    public required Label LevelNameText { get; init; }

    /// <summary>Opens the definitions; visible once a word is found.</summary>
    public required Node DictionaryIcon { get; init; }

    /// <summary>Opens the one-time offer; visible until it is claimed.</summary>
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

    /// <summary>Starts the first-level guide, unless it still runs from before a visit to the home screen.</summary>
    public void Guide()
    {
        if (Node.GetBelow<FirstLevelGuide>(inactiveToo: true) is null)
            Node.Part("Guide", Fill()).Add(new FirstLevelGuide(this));
    }

    /// <summary>Refreshes the boosters' prices and stocks.</summary>
    public void UpdateBoosterPrices() => Help.UpdatePrices();

    /// <summary>Shows the unlocked boosters.</summary>
    public void UpdateBoosterVisibility() => Help.UpdateVisibility();

    /// <summary>Starts the tutorial of the first booster that the player has not seen yet.</summary>
    public void TryShowBoosterFtue() => Help.IntroduceNew();

    /// <summary>Starts a booster's tutorial; false if its button is hidden.</summary>
    public bool ShowBoosterFtue(BoosterType type) => Help.Introduce(type);

    /// <summary>Replays a booster's tutorial, for developers.</summary>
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

    /// <summary>Fades out everything but the landscape, behind the level-complete screen.</summary>
    public void FadeToLandscape()
    {
        foreach (var part in Node.Children.Where(part => part != BgImage.Node))
        {
            var group = part.GetOrAdd<FadeGroup>();
            group.BlocksTouches = false;
            group.FadeTo(0, 0.2);
        }
    }

    /// <summary>Shakes board and wheel.</summary>
    public void Shake()
    {
        foreach (var part in ShakeableObjects)
            part.ShakePosition(new(16), 0.2, vibrato: 30);
    }
}
