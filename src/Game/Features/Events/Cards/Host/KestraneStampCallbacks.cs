/*
 * Serves the collection with what it needs from the game: season data and pictures from the
 * bundle, the player's level and id, rewards, windows and analytics. The loaders for JSON go
 * through LoadJsonForSeason and pictures go through FindSprite, both of which turn a bad asset
 * into null. The season is fixed when the object is made, so a new season needs a new instance.
 * Loaders may call back before they return.
 */
using System.Text.Json;
using Kestrane.Engine.Platform;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Player.Rewards.Chests;
using Kestrane.Game.Core.Player.Rewards.Packs;
using Kestrane.Game.Core.Player.Rewards.Screens;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Core.Start.Bundles;
using Kestrane.Game.Features.Events.Cards.Definitions;
using Kestrane.Game.Features.Events.Cards.Screens;
using Kestrane.Game.Features.Events.Cards.Screens.Packs;

namespace Kestrane.Game.Features.Events.Cards.Host;

/// <summary>The game's side of the collection, for one season.</summary>
sealed partial class KestraneStampCallbacks(StampSeasonEntry season) : IStampCollectionCallbacks
{
    const string Tag = "[KestraneStampCallbacks]";

    /// <summary>
    /// Belongs to the instance, and so to one season: the same sprite name can mean another picture
    /// in the next bundle.
    /// </summary>
    readonly Dictionary<string, Picture?> spriteCache = [];

    /// <summary>The level that a player counts as having reached at least, so that testers can play the collection early.</summary>
    public int TesterLevel { get; init; }

    public void LoadConfig(Action<StampCollectionConfig?> onComplete)
    {
        var bundle = GetBundleName(season.SeasonId);
        Log.Info($"{Tag} LoadConfig season='{season.SeasonId}', bundle='{bundle}', ready={IsBundleReady(bundle)}, "
            + $"assetManagerAvailable={AssetManager.Available}");
        if (IsBundleReady(bundle))
        {
            onComplete(LoadJsonForSeason<StampCollectionConfig>(season.SeasonId, "stamp_config"));
            return;
        }
        Log.Warning($"{Tag} Stamp config requested before bundle is ready. bundle='{bundle}'");
        // The download is only started here, not awaited. The caller gets null within this same
        // call and has to ask again later.
        EnsureActiveSeasonBundleRequested();
        onComplete(null);
    }

    public void LoadPackDefinitions(Action<PackDefinitionsContainer?> onComplete) =>
        onComplete(LoadJsonForSeason<PackDefinitionsContainer>(season.SeasonId, "pack_definitions"));

    /// <summary>
    /// Takes the season from the caller, where the other loaders use the instance's own.
    /// </summary>
    public void LoadAlbumDefinition(string seasonId, Action<AlbumDefinition?> onComplete) =>
        onComplete(LoadJsonForSeason<AlbumDefinition>(seasonId, "stamp_album"));

    public void LoadChestDefinitions(Action<ChestDefinitionsContainer?> onComplete) =>
        onComplete(LoadJsonForSeason<ChestDefinitionsContainer>(season.SeasonId, "chest_definitions"));

    /// <summary>Calls back when the sheet is decoded, so that showing the picture costs no frame.</summary>
    public void LoadSprite(string spriteName, Action<Picture?> onComplete)
    {
        // A null entry counts as missing, so a sprite that was not found is searched for again at
        // the next request instead of failing for good.
        var sprite = spriteCache.GetValueOrDefault(spriteName) ?? (spriteCache[spriteName] = FindSprite(spriteName));
        if (sprite?.Prepare() is { IsCompleted: false } decoding)
            decoding.ThenOnMain(_ => onComplete(sprite));
        else
            onComplete(sprite);
    }

    public StampSeasonEntry GetCurrentSeasonEntry() => season;

    /// <summary>
    /// The higher level wins: a tester level of 40 with a real level of 12 gives 40, and the
    /// default of 0 leaves the real level as it is.
    /// </summary>
    public int GetPlayerLevel() => Math.Max(TesterLevel, KestraneEventProgress.GetSharedEventLevel());

    public string GetPlayerId() => Device.UniqueId;

    /// <summary>
    /// An empty source gives "stamp", and a source such as "set" gives "stamp_set".
    /// </summary>
    public void GrantRewards(IReadOnlyList<RewardItem> rewards, string source) =>
        RewardHelper.GrantRewards(rewards, source == "" ? "stamp" : $"stamp_{source}");

    public QVWindow? ShowRewardPopup(
        IReadOnlyList<RewardItem> rewards, string title, Action? onDismissed, string? centerSpriteName)
    {
        if (rewards.Count > 0)
        {
            var centre = RewardHelper.LoadIcon(centerSpriteName);
            return RewardPopup.ShowWithCenterImage(
                title, null, centre, RewardHelper.ConvertRewards(rewards), onDismissed, "COLLECT");
        }
        // With nothing to pay there is no window, only a toast. onDismissed still runs, at once,
        // so that whatever the caller chained to it goes on; the null tells that no window is
        // open.
        Toast.ShowMessage(title);
        onDismissed?.Invoke();
        return null;
    }

    public void ShowAlbumScreen() => StampCollectionPopup.ShowAtIndex(0);

    public void ShowSetDetailScreen(string setId) => StampCollectionPopup.ShowPopup(setId);

    public void ShowNewestPack() => OpenCardPackController.OpenAnyPack();

    public void TrackAnalyticsEvent(string eventName, IReadOnlyDictionary<string, object?> parameters) =>
        GameAnalyticsEvents.TryTrackStampCollectionEvent(eventName, parameters);

    // The manager says what a missing text means, so this only gives the reason.
    static T? LoadJsonForSeason<T>(string seasonId, string asset)
    {
        try
        {
            // Only damaged JSON becomes null here. Any other exception reaches the caller.
            return Json.Read<T>(AssetManager.Instance.LoadTextAsset(GetBundleName(seasonId), asset));
        }
        catch (JsonException e)
        {
            Log.Info($"{Tag} '{asset}' of the season '{seasonId}' is damaged: {e.Message}");
            return default;
        }
    }

    Picture? FindSprite(string spriteName)
    {
        // The name's form decides the sheet: "category_icon/2/1", as AlbumDefinition builds it for
        // a cover, asks for place 1 of "categories_2".
        if (SpriteRequest.Parse(spriteName) is not { } request)
        {
            Log.Error($"{Tag} {SpriteRequest.FaultOf(spriteName)}");
            return null;
        }
        var bundle = GetBundleName(season.SeasonId);
        Log.Info($"{Tag} Load sprites asset='{request.Sheet}', season='{season.SeasonId}', bundle='{bundle}', "
            + $"ready={IsBundleReady(bundle)}");
        if (AssetManager.Instance.LoadSprites(bundle, request.Sheet) is not { Count: > 0 } sheet)
        {
            Log.Warning($"{Tag} Sprite sheet unavailable. asset='{request.Sheet}', bundle='{bundle}'");
            return null;
        }
        // Sorts by top edge, then by left edge, so the index does not depend on the order in which
        // the sheet lists its parts. On a sheet three wide, index 3 is the first of the second
        // row. Parts of one row must share the same top, since the left edge only decides between
        // equals. An index out of range gives null.
        var sprite = sheet.OrderBy(part => (part.Area.Top, part.Area.Left)).ElementAtOrDefault(request.Index);
        if (sprite is null)
            Log.Error($"{Tag} Invalid sprite index {request.Index} for '{spriteName}'");
        return sprite;
    }
}
