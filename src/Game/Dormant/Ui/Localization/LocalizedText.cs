namespace Kestrane.Game.Dormant.Ui.Localization;

/// <summary>
/// Binds the label on its node to a tag, until code writes another text into it. Labels that code writes English into
/// translate themselves and do not need it.
/// </summary>
public sealed class LocalizedText : Component
{
    string? lastText;
    bool isIgnored;

    public required string TxtTag { get; set; }

    /// <summary>Tags to choose from at random, instead of <see cref="TxtTag"/>.</summary>
    public string[] RandomTxtTags { get; init; } = [];

    /// <summary>The values of the placeholders {0}, {1} and so on.</summary>
    public string[] FormattedValues { get; set; } = [];

    /// <summary>The tables searched before the general one.</summary>
    public List<XMLDatabase> AdditionalDBs { get; init; } = [];

    /// <summary>Whether the game's version is appended.</summary>
    public bool IsVersionText { get; init; }

    public bool ForceUppercase { get; init; }

    public bool ForceLowercase { get; init; }

    /// <summary>Appended to every translation.</summary>
    public string Punctuation { get; init; } = "";

    // Resolved lazily, so that the text can be set before the node is first active.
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

    /// <summary>Stops updating the text.</summary>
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

    // A text that code has written since is translated by the label itself.
    protected override void OnLateUpdate() => Label.IsVerbatim = Label.Text == lastText;

    void Refresh()
    {
        if (lastText is null || Label.Text == lastText)
            Localize();
    }
}
