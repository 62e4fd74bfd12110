namespace Kestrane.Game.Dormant.Core.Online;

/// <summary>A player's public profile as an online database would hold it. This game creates none.</summary>
public sealed record PublicProfile(
    string? PhotonUserId, int AvatarId, int Trophies, string? Nickname, string? RegistrationToken, string? FirebaseUid,
    string? ReferrerId, string? languageCode)
{
    public long LastUpdatedTicks { get; set; }

    /// <summary>Turns any text into a key that the realtime database accepts.</summary>
    public static string SafeFirebaseRef(string text) => string.Concat(text.Select(each => ".#$[]".Contains(each) ? '_' : each));

    public string GetLanguageCode() => languageCode ?? LocalizationManager.DEFAULT_PREF_VALUE;

    public string GetPublicProfileJson() => Json.Write(this, skipNulls: true);

    public override string ToString() => GetPublicProfileJson();
}
