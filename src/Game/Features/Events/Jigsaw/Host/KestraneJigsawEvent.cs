using Kestrane.Game.Core.Bundles;
using Kestrane.Game.Core.Configuration;
using Kestrane.Game.Features.Events.Jigsaw.Screens;

namespace Kestrane.Game.Features.Events.Jigsaw.Host;

/// <summary>The game's way into the jigsaw: it starts the event, opens its window, and finds its pictures.</summary>
public static class KestraneJigsawEvent
{
    public const string DefaultBundle = "jigsaw_event_storyscenes";

    const string InstructionsKey = "JigsawFtueShown";

    static readonly PerGame<State> state = new(() => new());

    public static bool HasSeenInstructions => QVPrefs.GetInt(InstructionsKey) == 1;

    public static void MarkInstructionsShown() => QVPrefs.SetInt(InstructionsKey, 1);

    /// <summary>
    /// Starts the manager as soon as the saves are loaded; one that runs on the game's callbacks is left alone.
    /// </summary>
    public static void Initialize(string? configJson)
    {
        if (!ExperimentHelper.IsUpdate2026Enabled())
            return;
        state.Value.ConfigJson = configJson;
        JigsawPuzzleManager.OnPieceFailed.Remove(ChargeWrongDrop);
        JigsawPuzzleManager.OnPieceFailed.Add(ChargeWrongDrop);
        SaveFileManager.RemoveOnDataLoaded(InitializeNow);
        SaveFileManager.OnDataLoaded(InitializeNow);
    }

    public static bool IsAvailable() => SaveFileManager.IsLoaded && JigsawPuzzleManager.IsEventActive;

    public static string GetEffectiveBundleName() => JigsawPuzzleManager.Config?.GetEffectiveAssetBundle() ?? DefaultBundle;

    public static bool IsBundleLoaded(string name) => AssetManager.Available && AssetManager.Instance.HasLoadedBundle(name);

    public static bool IsBundleReadyForCurrentConfig() =>
        IsBundleLoaded(GetEffectiveBundleName()) || IsBundleLoaded(DefaultBundle);

    /// <summary>What the event's buttons do: the first time, the instructions come first.</summary>
    public static void OpenFromEntry()
    {
        if (HasSeenInstructions)
            Open();
        else
            ShowInstructions();
    }

    /// <summary>Opens the window, at once or when its bundle has come.</summary>
    public static void Open()
    {
        if (!IsAvailable() || !AssetManager.Available)
        {
            Log.Info("[KestraneJigsaw] Event is not available.");
            return;
        }
        AssetManager.Instance.OnBundleLoadedByName.Remove(OnBundleLoadedByName);
        if (IsBundleReadyForCurrentConfig())
        {
            new JigsawPuzzlePopup { OnInfo = ShowInstructions, OnGone = ReleasePictures }.Open();
            return;
        }
        Log.Info($"[KestraneJigsaw] Waiting for jigsaw bundle load. effectiveBundle='{GetEffectiveBundleName()}'");
        AssetManager.Instance.OnBundleLoadedByName.Add(OnBundleLoadedByName);
    }

    public static void AwardLevelCompletePoints(int completedLevel)
    {
        if (IsAvailable())
            JigsawPuzzleManager.OnLevelCompleted(completedLevel, 0);
    }

    /// <summary>
    /// Adds the points of a reward. An event that has just begun is started first, or its start would wipe them.
    /// </summary>
    public static void GrantPoints(int amount)
    {
        _ = JigsawPuzzleManager.CurrentState;
        JigsawPuzzleUserData.AddPoints(amount);
    }

    public static void GrantDebugPlacementPoints(int amount)
    {
        if (amount < 1)
        {
            Log.Warning($"[KestraneJigsaw] Ignoring invalid debug point grant amount: {amount}.");
        }
        else if (!IsAvailable())
        {
            Log.Warning("[KestraneJigsaw] Cannot grant debug placement points because Jigsaw is not currently available.");
        }
        else
        {
            JigsawPuzzleManager.EarnPoints(amount);
            Log.Info(
                $"[KestraneJigsaw] Granted {amount} debug placement points. New balance={JigsawPuzzleManager.PuzzlePoints}.");
        }
    }

    /// <summary>Looks in the running window's bundle, then in the default one, and answers when the picture is decoded.</summary>
    public static void LoadPuzzleImage(string? imageName, Action<Picture?> onComplete)
    {
        var bundle = GetEffectiveBundleName();
        if (string.IsNullOrEmpty(imageName) || !AssetManager.Available)
        {
            Answer(null);
            return;
        }
        AssetManager.Instance.LoadSpriteAsync(bundle, imageName, picture =>
        {
            if (picture is null && bundle != DefaultBundle)
                AssetManager.Instance.LoadSpriteAsync(DefaultBundle, imageName, Answer);
            else
                Answer(picture);
        });

        void Answer(Picture? picture)
        {
            if (picture is null)
                Log.Warning($"[KestraneJigsaw] Failed to load puzzle image '{imageName}'. effectiveBundle='{bundle}'");
            onComplete(picture);
        }
    }

    static void InitializeNow()
    {
        if (JigsawPuzzleManager.Callbacks is not KestraneJigsawCallbacks)
            JigsawPuzzleManager.ForceReinitialize(new KestraneJigsawCallbacks(state.Value.ConfigJson));
    }

    // The manager has taken one point for the drop already.
    static void ChargeWrongDrop(int pieceIndex, int targetSlotIndex) => JigsawPuzzleUserData.SpendPoint();

    // The story's scene has no dialog controller.
    static void ShowInstructions()
    {
        if (DialogController.Available)
            DialogController.Instance.ShowDialog(DialogType.JigsawInstructions, DialogShow.STACK);
        else
            new JigsawInstructionsDialog().Open();
    }

    static void OnBundleLoadedByName(string name)
    {
        if (IsBundleReadyForCurrentConfig())
            Open();
    }

    static void ReleasePictures()
    {
        if (!AssetManager.Available)
            return;
        AssetManager.Instance.ReleasePictures(GetEffectiveBundleName());
        AssetManager.Instance.ReleasePictures(DefaultBundle);
    }

    sealed class State
    {
        public string? ConfigJson { get; set; }
    }
}
