namespace Kestrane.Engine.Objects;

/// <summary>
/// The running components that have one hook, in run order. Components may be added and removed during a pass: new ones join the
/// next pass, removed ones are skipped.
/// </summary>
sealed class HookList(Hook hook, Action<Component> call)
{
    readonly List<Component?> items = [];
    readonly List<Component> joining = [];
    bool gaps;
    bool passing;

    public void Add(Component component)
    {
        if (!component.Hooks.Present.HasFlag(hook))
            return;
        if (passing)
            joining.Add(component);
        else
            Insert(component);
    }

    public void Remove(Component component)
    {
        if (!component.Hooks.Present.HasFlag(hook) || joining.Remove(component))
            return;
        if (!passing)
        {
            items.Remove(component);
        }
        else if (items.IndexOf(component) is >= 0 and var index)
        {
            items[index] = null;
            gaps = true;
        }
    }

    public void Pass()
    {
        passing = true;
        for (var i = 0; i < items.Count; i++)
            items[i]?.Run(call);
        passing = false;
        if (gaps)
            items.RemoveAll(static item => item is null);
        gaps = false;
        foreach (var component in joining)
            Insert(component);
        joining.Clear();
    }

    void Insert(Component component)
    {
        var index = items.Count;
        while (index > 0 && items[index - 1] is { } before && before.Hooks.Order > component.Hooks.Order)
            index--;
        items.Insert(index, component);
    }
}
