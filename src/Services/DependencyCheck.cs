namespace Kestrane.Services;

/// <summary>Checks whether the device has what the other services need.</summary>
public static class DependencyCheck
{
    public static async Task<bool> Run()
    {
        var service = LocalServices.Current.Dependencies;
        await service.Answer();
        return !service.Fails;
    }
}
