using Kestrane.Game.Core.Start.Bundles;
using Kestrane.Game.Core.Start.Configuration;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.Features.Events.Jigsaw.Screens;

namespace Kestrane.Game.Features.Events.Jigsaw.Host;

/// <summary>The game's way into the jigsaw: it starts the event, opens its window, and finds its pictures.</summary>
public static partial class KestraneJigsawEvent
{
    public const string DefaultBundle = "jigsaw_event_storyscenes";

    internal const string RemoteKey = "JigsawPuzzleConfig";

    const string InstructionsKey = "JigsawFtueShown";

    static readonly PerGame<string?> queuedConfigJson = new(() => null);

    public static bool HasSeenInstructions => QVPrefs.GetInt(InstructionsKey) == 1;

    extension(QVGameManager game)
    {
        public string JigsawPuzzleConfigStr => game.Configuration.Get<string>(RemoteKey);
    }

    public static void MarkInstructionsShown() => QVPrefs.SetInt(InstructionsKey, 1);

    /// <summary>
    /// Starts the manager as soon as the saves are loaded; one that runs on the game's callbacks is left alone.
    /// </summary>
    public static void Initialize(string? configJson)
    {
        if (!ExperimentHelper.IsUpdate2026Enabled())
            return;
        queuedConfigJson.Value = configJson;
        EnsureFailureSpendHook();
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
        if (!IsAvailable())
            Log.Info("[ExperimentHelper] Jigsaw puzzle not available");
        else if (HasSeenInstructions)
            Open();
        else
            ShowInstructions();
    }

    /// <summary>Opens the window, at once or when its bundle has come.</summary>
    public static void Open()
    {
        if (!IsAvailable())
        {
            Log.Info("[KestraneJigsaw] Event is not available.");
            return;
        }
        if (!BundleQueue.PutOff(Open, "[KestraneJigsaw]", GetEffectiveBundleName(), IsBundleReadyForCurrentConfig))
            new JigsawPuzzlePopup { OnInfo = ShowInstructions, OnGone = ReleasePictures }.Open();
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

    /// <summary>Looks in the running window's bundle, then in the default one; calls back once the picture is decoded.</summary>
    public static void LoadPuzzleImage(string? imageName, Action<Picture?> onComplete)
    {
        if (string.IsNullOrEmpty(imageName))
        {
            Log.Warning("[KestraneJigsaw] LoadPuzzleImage called with empty imageName.");
            onComplete(null);
            return;
        }

        Log.Info($"[KestraneJigsaw] LoadPuzzleImage request image='{imageName}', {DescribeBundles()}");
        LoadFromBundle(GetEffectiveBundleName(), imageName, onComplete);
    }

    static void LoadFromBundle(string bundle, string imageName, Action<Picture?> onComplete)
    {
        if (AssetManager.Available)
            AssetManager.Instance.LoadSpriteAsync(bundle, imageName, Answer);
        else
            Answer(null);

        void Answer(Picture? picture)
        {
            if (picture is null && bundle != DefaultBundle)
            {
                LoadFromBundle(DefaultBundle, imageName, onComplete);
                return;
            }

            if (picture?.Area is { } area)
                Log.Info($"[KestraneJigsaw] Loaded bundled texture '{imageName}' from '{bundle}' ({area.Width}x{area.Height}).");
            else
                Log.Warning($"[KestraneJigsaw] Failed to load puzzle image '{imageName}'. {DescribeBundles()}");

            onComplete(picture);
        }
    }

    static string DescribeBundles() =>
        $"effectiveBundle='{GetEffectiveBundleName()}', effectiveLoaded={IsBundleLoaded(GetEffectiveBundleName())}, "
        + $"defaultLoaded={IsBundleLoaded(DefaultBundle)}, assetManagerAvailable={AssetManager.Available}";

    static void InitializeNow()
    {
        if (JigsawPuzzleManager.Callbacks is not KestraneJigsawCallbacks)
            JigsawPuzzleManager.ForceReinitialize(new KestraneJigsawCallbacks(queuedConfigJson.Value));
    }

    static void EnsureFailureSpendHook()
    {
        JigsawPuzzleManager.OnPieceFailed.Remove(ChargeWrongDrop);
        JigsawPuzzleManager.OnPieceFailed.Add(ChargeWrongDrop);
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

    static void ReleasePictures()
    {
        if (!AssetManager.Available)
            return;
        AssetManager.Instance.ReleasePictures(GetEffectiveBundleName());
        AssetManager.Instance.ReleasePictures(DefaultBundle);
    }
}
