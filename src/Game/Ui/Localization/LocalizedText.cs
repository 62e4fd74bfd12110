namespace Kestrane.Game.Ui.Localization;

/// <summary>
/// Keeps the label on its object on the text of a tag, whatever the language, until code writes another text into it. Labels
/// that code writes English into need none: they speak the player's language on their own.
/// </summary>
public sealed class LocalizedText : Component
{
    string? lastText;
    bool isIgnored;

    public required string TxtTag { get; set; }

    /// <summary>Tags of which one is drawn each time, in place of <see cref="TxtTag"/>.</summary>
    public string[] RandomTxtTags { get; init; } = [];

    /// <summary>What the gaps {0}, {1} and so on are filled with.</summary>
    public string[] FormattedValues { get; set; } = [];

    /// <summary>The tables that are asked before the general one.</summary>
    public List<XMLDatabase> AdditionalDBs { get; init; } = [];

    /// <summary>Whether the game's version stands behind the text.</summary>
    public bool IsVersionText { get; init; }

    public bool ForceUppercase { get; init; }

    public bool ForceLowercase { get; init; }

    /// <summary>Stands behind every translation.</summary>
    public string Punctuation { get; init; } = "";

    // An object that has not been seen yet can be told its text, too.
    Label Label => field ??= Node.Get<Label>() ?? Node.Add<Label>();

    public void SetTxtTag(string tag)
    {
        TxtTag = tag;
        Localize();
    }

    public void SetFormatValues(params string[] values)
    {
        FormattedValues = values;
        Localize();
    }

    /// <summary>All tags that the text can show.</summary>
    public IEnumerable<string> GetTags() => RandomTxtTags.Prepend(TxtTag);

    public void EnableManually()
    {
        isIgnored = false;
        Localize();
    }

    /// <summary>Leaves the text as it stands from now on.</summary>
    public void IgnoreManually() => isIgnored = true;

    public void Localize()
    {
        if (isIgnored || !LocalizationManager.IsActive)
            return;
        var tag = RandomTxtTags.Length > 0 ? RandomTxtTags.RandomElement()! : TxtTag;
        if (LocalizationManager.GetTextWithTag(tag, AdditionalDBs) is not { } text)
        {
            Log.Warning($"Localization - Key {tag} is null - {Node.Name}");
            return;
        }
        text += IsVersionText ? Game.Options.Version : Punctuation;
        text = ForceUppercase ? text.ToUpper() : ForceLowercase ? text.ToLower() : text;
        Label.Text = lastText = Phrases.Fill(text, [.. FormattedValues.Select(LocalizationManager.CurrentLanguage.WriteNumbers)]);
        Label.IsVerbatim = true;
    }

    /// <summary>From now on looks the tag up in further tables, before the general one.</summary>
    public void Localize(params XMLDatabase[] databases)
    {
        AdditionalDBs.AddRange(databases.Except(AdditionalDBs));
        Localize();
    }

    protected override void OnCreated() => LocalizationManager.OnLanguageChangedEvent.Add(_ => Refresh(), this);

    protected override void OnEnabled() => Refresh();

    // What code has written in the meantime is the label's own to translate.
    protected override void OnLateUpdate() => Label.IsVerbatim = Label.Text == lastText;

    void Refresh()
    {
        if (lastText is null || Label.Text == lastText)
            Localize();
    }
}
