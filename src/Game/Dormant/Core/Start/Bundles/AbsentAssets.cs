/*
 * Answers requests for assets that don't exist here with null, so that calling code compiles and
 * runs without them. The loaders are extension members of the asset manager, but they neither use
 * it nor read their arguments. Nothing is loaded, logged or thrown, and the answer comes back at
 * once. Callers have to treat null as the normal result.
 */
using Kestrane.Game.Core.Start.Bundles;
using Kestrane.Game.Dormant.Core.Events.Quests;

namespace Kestrane.Game.Dormant.Core.Start.Bundles;

/// <summary>Loaders for kinds of assets that this game has none of.</summary>
public static class AbsentAssets
{
    /// <summary>
    /// As extension members, these give way to any applicable instance method of AssetManager with
    /// the same name: adding one there would silently take over the calls.
    /// </summary>
    extension(AssetManager bundles)
    {
        // Returns the typed database object itself rather than text, so a caller must test it
        // before reading a member.
        public QuestsDataBaseSO? LoadQuestDataSO(BundleType bundle, string assetName) => null;

        // The text loaders return null and not an empty string, so a caller can tell an absent
        // asset from an empty one, and must check before parsing.
        public string? LoadCustomPopupData() => null;
        public string? LoadBattlePassRewardData() => null;
        public string? LoadEventCreepData() => null;
        // The default only lets callers leave the id out; it doesn't affect the result.
        public string? LoadPointEventRewards(int eventId = 0) => null;
        public string? LoadPointEventData() => null;
        public string? LoadTutorialTextAsset(string asset) => null;
        public string? LoadTutorialList() => null;
        public string? LoadSpecialEventsData() => null;
        public string? LoadSpecialEventRewardsData() => null;
        public string? LoadDraftBossInfo() => null;
        public string? LoadSpecialEventLoadout(int typeEventID, bool checkUniqueID) => null;
        public string? LoadDraftEventPairs() => null;
        public string? LoadMergeBonusData() => null;
        public string? LoadTrapMatchData() => null;
        public string? LoadMoveTowersData() => null;
        public string? LoadPlayerData() => null;
        public string? LoadInventoryData() => null;
        public string? LoadInventoryUpgradeData() => null;
        public string? LoadChestData() => null;
        public string? LoadArenaData() => null;
        public string? LoadQuestData() => null;
        public string? LoadQuestManagerData() => null;
        public string? LoadDailyDealData() => null;
        public string? LoadDailyDealLowCoinData() => null;
        public string? LoadExpData() => null;
        public string? LoadExpMods() => null;
        public string? LoadSaleData() => null;
        public string? LoadTrophyRewardData() => null;
        public string? LoadCurrencyXcData() => null;
        public string? LoadTrophyMatchmakingData() => null;
        public string? LoadTrophyMatchmakingLoadout() => null;
        public string? LoadTrophyMatchmakingLoadoutCoop() => null;
        public string? LoadTrophyMatchmakingCardLevel() => null;
        public string? LoadCassetteDB() => null;
        public string? LoadCassetteTape() => null;
        public string? LoadUserCassetteConfig() => null;
        public string? LoadDailyCheckInData() => null;
        public string? LoadPVPBossInfo() => null;
        public string? LoadMenuCanvasContent() => null;
        public string? LoadRarityData() => null;
        // Here too the version is optional and ignored, as in LoadPVPWaveData.
        public string? LoadCoopWaveData(int version = -1) => null;
        public string? LoadPVPWaveData(int version = -1) => null;
        public string? LoadPVPStreaks() => null;
        public string? LoadChurnData() => null;
        public string? LoadPoolData() => null;
        public string? LoadCinemaData() => null;
        public string? LoadSeasonData() => null;

        // Pictures are null as well. StatPanel.SetIconAndTitle shows one way to take that: it
        // keeps the picture it has.
        public Picture? LoadBattlePassBanner() => null;
        public Picture? LoadPointEventBanner(int eventGraphicIndex) => null;
        public Picture? LoadPointEventIcon(int eventGraphicIndex) => null;
        public Picture? LoadSpecialEventImage(int graphicIndex) => null;
        public Picture? LoadSaleBanner(string banner) => null;

        // The factory itself is null, as opposed to a factory that makes no node, so a caller must
        // check it before invoking it.
        public Func<Node>? LoadCustomPopup(string popup) => null;
        public Func<Node>? LoadPointEventButtonPrefab(int eventGraphicIndex) => null;
        public Func<Node>? LoadPointEventCollectParticle(int eventGraphicIndex) => null;
        public Func<Node>? LoadMenuTutorialController() => null;
        public Func<Node>? LoadSaleTemplate(string template) => null;
    }
}
