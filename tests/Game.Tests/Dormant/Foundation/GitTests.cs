/*
 * Runs the git wrapper against real repositories in the stage's data folder. Clone prepares a bare
 * "origin" and a working copy with its own identity, and CommitFile makes a commit in it. One test
 * passes commits and a tag between two copies, the other covers stashing, resetting and arguments
 * that look like options.
 */
using Kestrane.Game.Dormant.Foundation.Diagnostics;

namespace Kestrane.Game.Tests.Dormant.Foundation;

public class GitTests
{
    // A developer's own settings, such as signed commits, are not for these.
    static GitTests() => Environment.SetEnvironmentVariable("GIT_CONFIG_GLOBAL", "/dev/null");

    [Fact]
    public void Work_is_committed_tagged_pushed_and_pulled_into_a_second_copy()
    {
        using var stage = Stage.Start().Expect("[Git]");
        var (work, git) = Clone(stage, "work");
        CommitFile(work, git, "first");
        var first = GitUtils.GetCommitHash(work)!;
        git.Push();
        // The second copy is cloned after the first push, so it starts with one commit and has to
        // get the next by pulling.
        var (copy, other) = Clone(stage, "copy");

        CommitFile(work, git, GitUtils.GetVersionBumpCommitMessage("Android", 412));
        git.Push();
        // The branch was pushed before the tag existed. The other copy can resolve v412 below only
        // if creating the tag also sends it to the origin.
        git.CreateGitTag("v412");
        other.Fetch();
        other.Pull();

        Assert.Equal("(Android) Bump buildVersionCode to 412.", other.RunGitCommandStringReturn("", "log", "-1", "--format=%s"));
        Assert.Equal(2, other.RunGitCommandIntReturn(-1, "rev-list", "--count", "v412"));
        Assert.Equal(("master", git.GetCommitHash()), (other.GetCurrentBranch(), other.GetCommitHash()));
        Assert.True(GitUtils.IsCommitOnOrAfter("HEAD", first, copy));
        Assert.False(GitUtils.IsCommitOnOrAfter(first, "HEAD", copy));
        // This comes last because checking out a hash detaches HEAD, and the branch check above
        // needs master.
        other.Checkout(first);
        Assert.Equal(first, GitUtils.GetCommitHash(copy));
    }

    [Fact]
    public void Changes_are_stashed_and_reset_and_an_outside_value_is_never_an_option()
    {
        using var stage = Stage.Start().Expect("[Git]");
        var (work, git) = Clone(stage, "work");
        // A clone of an empty repository has no commit to name, so the error text is returned.
        Assert.Equal("Git Error", git.GetCommitHash());
        // The message looks like an option but must be recorded as plain text.
        var file = CommitFile(work, git, "--amend");

        File.WriteAllText(file, "changed");
        git.Stash();
        Assert.Equal("--amend", File.ReadAllText(file));
        git.StashPop();
        // A forced checkout would discard the change, so the text must still be there after the
        // exception.
        Assert.Throws<ArgumentException>(() => git.Checkout("--force"));
        Assert.Equal("changed", File.ReadAllText(file));
        git.Reset();

        Assert.Equal("--amend", File.ReadAllText(file));
    }

    /// <summary>
    /// The second call in a test runs init on the existing origin again, which git allows without
    /// losing its commits. Name and email are set here because the global configuration is switched
    /// off and a commit needs both.
    /// </summary>
    static (string Folder, GitUtils Git) Clone(Stage stage, string name)
    {
        var parent = new GitUtils(Directory.CreateDirectory(stage.DataFolder).FullName);
        parent.RunGitCommandVoidReturn("init", "--bare", "--initial-branch=master", "origin");
        parent.RunGitCommandVoidReturn("clone", "origin", name);
        var folder = Path.Combine(stage.DataFolder, name);
        var git = new GitUtils(folder);
        git.SetUser("Junie");
        git.SetEmail("junie@kestrane.example");
        return (folder, git);
    }

    /// <summary>
    /// The text is both the file's content and the commit message. It must differ from the
    /// committed content, or git has nothing to commit.
    /// </summary>
    static string CommitFile(string folder, GitUtils git, string text)
    {
        var file = Path.Combine(folder, "notes.txt");
        File.WriteAllText(file, text);
        git.Add(file);
        git.Commit(text);
        return file;
    }
}
