namespace Kestrane.Services;

/// <summary>The store's own review of the game. Here the stars stay on the device.</summary>
public static class ReviewService
{
    const string StarsKey = "review-stars";

    /// <summary>The player's last rating; 0 before the first.</summary>
    public static int Stars => Preferences.GetInt(StarsKey);

    /// <summary>Completes when the store is ready to ask; throws when it cannot be reached.</summary>
    public static Task RequestReviewFlow() => LocalServices.Current.Store.AnswerOnline();

    public static void Submit(int stars)
    {
        Preferences.SetInt(StarsKey, stars);
        ServiceRecords.Add("store", "Review", ("stars", stars));
    }
}
