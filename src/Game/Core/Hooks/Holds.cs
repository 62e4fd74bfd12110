namespace Kestrane.Game.Core.Hooks;

/// <summary>Those who hold something back, each for as long as it lives and says so.</summary>
sealed class Holds
{
    readonly List<(Component Owner, Func<bool> IsBusy)> all = [];

    public IEnumerable<Component> Busy =>
        all.Where(static hold => !hold.Owner.IsDestroyed && hold.IsBusy()).Select(static hold => hold.Owner);

    public void Add(Component owner, Func<bool> isBusy)
    {
        all.RemoveAll(static hold => hold.Owner.IsDestroyed);
        all.Add((owner, isBusy));
    }
}
