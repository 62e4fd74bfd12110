namespace Kestrane.Services;

/// <summary>Knows whether there is an ad for a place in the game. Here all of them are the game's own.</summary>
public static class AdService
{
    /// <summary>Ends when ads can be asked for; throws when they cannot.</summary>
    public static Task Start() => LocalServices.Current.Ads.AnswerFromAfar();

    /// <summary>Ends when an ad is there; throws when there is none.</summary>
    public static async Task Load()
    {
        var service = LocalServices.Current.Ads;
        await service.AnswerFromAfar();
        if (service.NoFill)
            throw new IOException("Nobody has an ad for this place.");
    }
}
