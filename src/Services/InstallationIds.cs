namespace Kestrane.Services;

/// <summary>The random identifiers that services know this installation by, each made when it is first asked for.</summary>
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
