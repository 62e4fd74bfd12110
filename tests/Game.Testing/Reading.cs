namespace Kestrane.Game.Testing;

/// <summary>Reads what is on screen as players of every language do.</summary>
public static class Reading
{
    /// <summary>A long phone, the usual window, and a wide one.</summary>
    public static readonly (int Width, int Height)[] Windows = [(360, 840), (540, 960), (960, 540)];

    extension(Node node)
    {
        /// <summary>Whether the player sees all of it, if need be by scrolling.</summary>
        public bool IsInSight
        {
            get
            {
                var (min, _, max, _) = node.Corners();
                return node.GetAbove<ScrollView>() is not null
                    || (min is { X: > -1, Y: > -1 } && max.X < Screen.Width + 1 && max.Y < Screen.Height + 1);
            }
        }
    }

    /// <summary>
    /// Fails when a text of the screen that is open has too little room, runs over something or is not translated, or when a
    /// button is out of sight, in any language and any shape of the window. The tests of every screen call it once.
    /// </summary>
    public static Stage ReadsWell(this Stage stage)
    {
        var faults = new List<string>();
        var (before, size) = (LocalizationManager.CurrentLanguage, stage.Host.PixelSize);
        foreach (var language in LocalizationManager.Languages)
        {
            LocalizationManager.SetLocalizedLanguage(language);
            foreach (var (width, height) in Windows)
            {
                stage.Resize(width, height).FinishTurning();
                var crowded = TextReport.Tight().Concat(TextReport.Overlapping());
                var lost = Find.All<Button>().Where(IsLost).Select(button => $"{button.Node} is out of sight");
                faults.AddRange(crowded.Concat(lost).Select(fault => $"{language.LanguageName}, {width} x {height}: {fault}"));
            }
        }
        faults.AddRange(UnknownTexts());
        faults.AddRange(stage.Errors);
        stage.QVAssert(faults.Count == 0, string.Join('\n', faults));
        LocalizationManager.SetLocalizedLanguage(before);
        return stage.Resize(size.Width, size.Height).FinishTurning();
    }

    /// <summary>Finishes the glides that follow a resize, without letting time pass for anything else.</summary>
    public static Stage FinishTurning(this Stage stage)
    {
        foreach (var updater in Find.All<OrientationUpdater>())
            updater.ApplyCurrentOrientation();
        Layout.Now();
        return stage;
    }

    /// <summary>A line for each label that no table can translate.</summary>
    public static IEnumerable<string> UnknownTexts() =>
        Find.All<Label>().Where(IsUnknown).Select(label => $"{label.Node}: There is no text for '{label.Text}'");

    /// <summary>Changes the player's language.</summary>
    public static Stage Speak(this Stage stage, string code)
    {
        LocalizationManager.SetLocalizedLanguage(LocalizationManager.Languages.Single(language => language.LanguageCode == code));
        return stage;
    }

    // A bar that has slid off the screen and faded is put away on purpose.
    static bool IsLost(Button button) => !button.Node.IsInSight && !IsPutAway(button.Node);

    static bool IsPutAway(Node? node) =>
        node is not null && (node.Get<FadeGroup>() is { Alpha: 0, BlocksTouches: false } || IsPutAway(node.Parent));

    static bool IsUnknown(Label label) =>
        label is { IsVerbatim: false, IsQuoted: false }
        && Phrases.HasWords(label.Text) && LocalizationManager.Find(label.Text) is null;
}
