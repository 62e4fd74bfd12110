/*
 * Starts one git process per command and blocks until it exits. The commands pass their arguments
 * to Run, which gives trimmed output on success and null on failure. Some turn that null into a
 * fallback text or false; the void ones drop it, leaving the log as the only sign.
 */
using System.ComponentModel;
using System.Diagnostics;

namespace Kestrane.Game.Foundation.Diagnostics;

/// <summary>
/// Runs git for build tooling, in a folder and without a shell. A value from outside is one argument and never an option.
/// </summary>
public sealed class GitUtils(string folder)
{
    const string EndOfOptions = "--end-of-options";

    public static string GetVersionBumpCommitMessage(string platform, int version) =>
        $"({platform}) Bump buildVersionCode to {version}.";

    public string GetCommitHash() => Run("rev-parse", "--short", "--verify", "HEAD") ?? "Git Error";

    /// <summary>
    /// A detached checkout also gives "HEAD", as git itself prints that.
    /// </summary>
    public string GetCurrentBranch() => Run("rev-parse", "--abbrev-ref", "HEAD") ?? "HEAD";

    /// <summary>
    /// Git answers by exit code alone: 0 becomes an empty, non-null string, 1 becomes null. Equal
    /// commits give true, and an unknown one gives false.
    /// </summary>
    public bool IsCommitOnOrAfter(string current, string required) =>
        Run("merge-base", "--is-ancestor", EndOfOptions, required, current) is not null;

    /// <summary>
    /// Pushes all local tags, but only once the new one exists.
    /// </summary>
    public bool CreateGitTag(string tagName) =>
        Run("tag", EndOfOptions, tagName) is not null && Run("push", "origin", "--tags") is not null;

    public void Checkout(string branchOrCommit) => Run("checkout", EndOfOptions, branchOrCommit);

    public void Add(string path) => Run("add", "--", path);

    public void Commit(string message) => Run("commit", $"--message={message}");

    public void Stash() => Run("stash");

    public void StashPop() => Run("stash", "pop");

    public void Fetch() => Run("fetch", "-ap");

    public void Pull() => Run("pull", "--ff-only");

    public void Reset() => Run("reset", "--hard");

    public void Push() => Run("push", "origin", "master");

    public void SetUser(string name) => Run("config", EndOfOptions, "user.name", name);

    public void SetEmail(string email) => Run("config", EndOfOptions, "user.email", email);

    /// <returns>What git printed, trimmed; null when it failed.</returns>
    public string? Run(params string[] arguments)
    {
        var start = new ProcessStartInfo("git", arguments)
        {
            WorkingDirectory = folder,
            CreateNoWindow = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        string failure;
        try
        {
            using var git = Process.Start(start)!;
            // Drained in the background while output is read; otherwise a full error pipe would
            // stall git and this thread forever.
            var errors = git.StandardError.ReadToEndAsync();
            var output = git.StandardOutput.ReadToEnd();
            git.WaitForExit();
            if (git.ExitCode == 0)
                return output.Trim();
            failure = errors.Result;
        }
        catch (Win32Exception e)
        {
            failure = e.Message;
        }
        // A plain "no" from merge-base prints nothing, so it is not logged as an error.
        if (failure.Length > 0)
            Log.Error($"[Git] Error running git {string.Join(' ', arguments)}: {failure}");
        return null;
    }
}
