using System.Text.Json;
using Kestrane.Engine.Net;

namespace Kestrane.Services;

/// <summary>
/// A dictionary on the web. Without a host it is the glossary that comes with the game, which answers the same requests in the
/// same form.
/// </summary>
public static class DefinitionService
{
    public const string WordPath = "/v4/word.json/";

    static readonly PerGame<Task<Dictionary<string, JsonElement>>> glossary = new(() => Task.Run(ReadGlossary));

    /// <summary>
    /// The body of the answer, whatever its status. Throws an <see cref="IOException"/> when there is no connection.
    /// </summary>
    public static async Task<string> Get(string host, string pathAndQuery)
    {
        await LocalServices.Current.Definitions.AnswerOnline();
        if (host.Length > 0)
            return await Ask($"https://{host}{pathAndQuery}");
        var word = Uri.UnescapeDataString(pathAndQuery[WordPath.Length..].Split('/')[0]);
        return (await glossary.Value).TryGetValue(word, out var meanings) ? meanings.GetRawText() : "[]";
    }

    static async Task<string> Ask(string address)
    {
        using var call = WebCall.Get(address, TimeSpan.FromSeconds(15));
        while (!call.IsOver)
            await new ServiceSwitch().Answer();
        return call.Result == WebResult.ConnectionError ? throw new IOException(call.Error) : call.Text;
    }

    static Dictionary<string, JsonElement> ReadGlossary() =>
        Json.Read<Dictionary<string, JsonElement>>(Resources.Bundle.Text("Glossary")) ?? [];
}
