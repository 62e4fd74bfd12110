namespace Kestrane.Game.Dormant.Ui.Writing;

/// <summary>A named text style. Properties that it does not override are left unchanged.</summary>
public sealed record FontStyleEntry
{
    public string name = "";

    /// <summary>A family and its weight, such as "Baloo2-ExtraBold".</summary>
    public string fontAsset = "";

    public bool overrideFontSize;
    public float fontSize = 36;

    /// <summary>Lets the text shrink to fit.</summary>
    public bool overrideAutoSizeRange;
    public float minFontSize = 18;
    public float maxFontSize = 72;

    public bool overrideColor;
    public string color = "#FFFFFF";
}
