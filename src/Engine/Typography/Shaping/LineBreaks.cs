namespace Kestrane.Engine.Typography.Shaping;

/// <summary>Says where a line may end.</summary>
static class LineBreaks
{
    const string NeverFirst = "!%),.:;?]}¢°·ˇˉ―‖’”…‰、。〃々〉》」』】〕〗〞﹐﹑﹒﹔﹕﹖！％），．：；？］｝～ーぁぃぅぇぉっゃゅょァィゥェォッャュョ";
    const string NeverLast = "$([{£¥‘“〈《「『【〔〖〝（［｛￡￥";

    /// <summary>Whether a line may begin with the character at <paramref name="index"/>.</summary>
    public static bool IsAllowed(string text, int index)
    {
        var (before, after) = (text[index - 1], text[index]);
        if (IsSpace(after))
            return false;
        if (IsSpace(before))
            return true;
        if (before is '-' or '–' or '—')
            return index > 1 && char.IsLetter(text[index - 2]) && char.IsLetter(after);
        return (IsIdeographic(before) || IsIdeographic(after)) && !NeverFirst.Contains(after) && !NeverLast.Contains(before);
    }

    public static bool IsSpace(char character) => character is ' ' or '\t' or '\u3000' or '\u200B';

    // Chinese and Japanese may break between any two characters; Korean breaks at spaces.
    static bool IsIdeographic(char character) =>
        character is (>= '\u2E80' and <= '\u9FFF') or (>= '\uF900' and <= '\uFAFF') or (>= '\uFF00' and <= '\uFF9F');
}
