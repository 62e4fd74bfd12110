namespace Kestrane.Services;

/// <summary>The random ids by which services know this installation, each created on first use.</summary>
static class InstallationIds
{
    public static string Of(string service)
    {
        var key = $"{service}-id";
        if (!Preferences.Has(key))
            Preferences.SetString(key, Guid.NewGuid().ToString("N"));
        return Preferences.GetString(key);
    }
}
