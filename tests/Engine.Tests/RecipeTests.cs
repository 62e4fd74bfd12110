/*
 * Gives small recipes to Recipe.Read and compares its lines, or the message of its exception, with
 * one expected string.
 */
using Kestrane.ContentBuilder;

namespace Kestrane.Engine.Tests;

public class RecipeTests
{
    /// <summary>
    /// Comments and blank lines are dropped, and a missing number reads as 0. Lines count from 1
    /// and include the heading, so the third line is reported for "a gem", whose name equals "A"
    /// when case is ignored.
    /// </summary>
    [Theory]
    [InlineData("[pictures]\nIcons/Coin coin 512 # large\n\nIcons/Gem gem", "Icons/Coin: coin 512, Icons/Gem: gem 0")]
    [InlineData("Icons/Coin coin", "resources.recipe(1): error : A heading such as [pictures] must come first.")]
    [InlineData("[pictures]\nIcons/Coin", "resources.recipe(2): error : A line needs a name, a source and, if at all, one number.")]
    [InlineData("[pictures]\nA coin large", "resources.recipe(2): error : A line needs a name, a source and, if at all, one number.")]
    [InlineData("[pictures]\nA coin\na gem", "resources.recipe(3): error : 'a' is there already.")]
    public void A_recipe_is_read_or_told_what_is_wrong_with_it(string text, string outcome)
    {
        string Read()
        {
            try
            {
                var lines = Recipe.Read("resources.recipe", text.Split('\n'));
                return string.Join(", ", lines.Select(line => $"{line.Name}: {line.Source} {line.Size}"));
            }
            catch (RecipeException e)
            {
                return e.Message;
            }
        }

        Assert.Equal(outcome, Read());
    }
}
