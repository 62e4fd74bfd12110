using Kestrane.Game.Dormant.Ui.Controls;

namespace Kestrane.Game.Dormant.Ui.Windows;

/// <summary>Lets the player choose a day or a time; the game asks for neither.</summary>
public static class Pickers
{
    extension(NativeDialog)
    {
        /// <summary>Lets the player choose a day.</summary>
        /// <param name="year">The initial year.</param>
        /// <param name="month">The initial month, from 1.</param>
        /// <param name="day">The initial day.</param>
        /// <param name="onChange">Called on every change.</param>
        /// <param name="onClose">Called with the final choice.</param>
        public static void OpenDatePicker(
            int year, int month, int day, Action<DateTime>? onChange, Action<DateTime>? onClose = null) =>
            new DatePicker(new(year, month, day)) { OnChange = onChange, OnClose = onClose }.Open();

        /// <summary>Lets the player choose a time of day, beginning with the present one.</summary>
        public static void OpenTimePicker(Action<DateTime>? onChange, Action<DateTime>? onClose = null) =>
            new TimePicker(Time.LocalNow) { OnChange = onChange, OnClose = onClose }.Open();
    }

    internal static Stepper Stepper(
        this Node parent, string name, Place place, float width, int count, int value, Func<int, string> text)
    {
        var node = parent.Part(name, place, (width, 430));
        var ground = node.Plate(Plates.Inset, Middle(), (width, 170)).Node;
        var stepper = node.Add(
            new Stepper { Label = ground.Heading("", Middle(), 84), Name = text, Count = count, Value = value });
        stepper.TurnWith(node.RoundButton(Sign.Up, $"{name} up", Top(), () => { }, plate: Plates.Token), 1);
        stepper.TurnWith(node.RoundButton(Sign.Down, $"{name} down", Bottom(), () => { }, plate: Plates.Token), -1);
        return stepper;
    }
}
