using System.Reflection;

namespace Kestrane.Game.Ui.Dialogs;

/// <summary>The dialog factories, gathered from all classes with a <see cref="DialogSlotAttribute"/>.</summary>
static class DialogTemplates
{
    static readonly Lazy<(DialogSlotAttribute Slot, Type Type)[]> all = new(() =>
        [.. from type in typeof(Dialog).Assembly.GetTypes()
            where type.IsSubclassOf(typeof(Dialog))
            from slot in type.GetCustomAttributes<DialogSlotAttribute>()
            select (slot, type)]);

    /// <summary>Indexed by type; null for types without a dialog.</summary>
    public static Func<Dialog>?[] Gather(bool rebranded)
    {
        var templates = new Func<Dialog>?[Enum.GetValues<DialogType>().Length];
        foreach (var (slot, type) in all.Value.Where(dialog => dialog.Slot.IsRebranded == rebranded))
            templates[(int)slot.Type] = () => (Dialog)Activator.CreateInstance(type, nonPublic: true)!;
        return templates;
    }
}
