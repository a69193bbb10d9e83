/*
 * Takes the command from the arguments, finds the content folders and hands both to the one class
 * that does the work. The option --out is cut out of the words first, so that the list patterns of
 * the switch see just the command and its operands. The exit code is 0 for success, 1 for faulty
 * content and 2 for words that match no command; a ContentException that reaches this level is
 * printed as its message alone and also gives 1.
 */
using Quillo.ContentBuild;
using Quillo.ContentBuild.Atlases;
using Quillo.ContentBuild.Building;
using Quillo.ContentBuild.Bundles;
using Quillo.ContentBuild.Checking;
using Quillo.ContentBuild.Packages;
using Quillo.ContentBuild.Templates;

const string Usage = """
    ContentBuild build [--out DIR]          turns content/ into what the game loads, and packs it
    ContentBuild check [--out DIR]          builds, then prints every broken reference
    ContentBuild try [--out DIR]            builds for who wants to see something half-done: the game starts with faults, too
    ContentBuild install DIR                builds, then puts what a player needs beside a program in DIR
    ContentBuild shapes [--out DIR]         prints what changes when the code that is made from built windows must be made anew
    ContentBuild sheet ATLAS FILE.png       draws all sprites of a built atlas with their names
    """;

var words = args.ToList();
string? output = null;
// The option may stand anywhere: "--out D build" leaves "build". Without a folder after it, it
// stays among the words, so "build --out" matches no command and prints the usage.
if (words.IndexOf("--out") is >= 0 and var option && option + 1 < words.Count)
{
    output = words[option + 1];
    words.RemoveRange(option, 2);
}

using var log = new StatusLine(Console.Out, isWatched: !Console.IsOutputRedirected);
PackageFolder.Fetching += () => log.Show("Fetching fonts and emoji pictures");
try
{
    var folders = ContentFolders.Find(Environment.CurrentDirectory, output);
    switch (words)
    {
        case ["build"]:
            // The single & runs the packer even when the build has failed; && would skip it.
            return Builder.Run(folders, log) & Packer.Run(folders, log) ? 0 : 1;
        case ["try"]:
            return Trial.Run(folders, log);
        case ["install", var program]:
            if (!(Builder.Run(folders, log) & Packer.Run(folders, log)))
                return 1;
            Installer.Run(folders, program);
            return 0;
        case ["check"]:
            var builder = new Builder(folders, BuildSteps.All, log);
            builder.Run();
            // The checks add to the problems of the build that has just run, so the exit code
            // covers both. Nothing is packed here.
            Checker.Run(Checker.All, folders, builder.Problems);
            return builder.Problems.IsEmpty ? 0 : 1;
        case ["shapes"]:
            Console.WriteLine(TemplateShapes.Fingerprint(folders));
            return 0;
        case ["sheet", var atlas, var picture]:
            ContactSheet.Draw(folders, atlas, picture);
            return 0;
        default:
            Console.Error.WriteLine(Usage);
            return 2;
    }
}
catch (ContentException exception)
{
    Console.Error.WriteLine(exception.Message);
    return 1;
}
