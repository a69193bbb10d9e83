/*
 * Turns the command line into one immutable record that the rest of the program reads. Parse walks
 * the arguments once, and each option replaces the record with a changed copy, so a repeated
 * option overrides its earlier value. The small parsers below check each value and throw a
 * FormatException whose message is meant for the person at the terminal; Program prints it and
 * ends. Rules that span several options are checked after the walk, which leaves the options free
 * to come in any order.
 */
using System.Globalization;
using Quillo.Desktop.Servers;
using Quillo.Game.DevTools;
using Quillo.Game.Level.Robot;
using Quillo.Game.Sdk.Core.Settings;
using Quillo.Server;
using Quillo.Services.Ads;

namespace Quillo.Desktop;

/// <summary>What the command line asks for.</summary>
internal sealed record LaunchOptions
{
    /// <summary>In place of a script's file.</summary>
    public const string Typed = "-";

    /// <summary>
    /// Printed by --help. Nothing ties this text to the switch in Parse, so a new option has to be
    /// added in both.
    /// </summary>
    public const string Usage = """
        Quillo [options] [LINK]
          LINK               do what a link asks for, such as "quillo:?route=coupon&couponId=CODE"
          --data DIR         keep save and downloads there
          --drive FILE       follow a script, one command a line, then go on or quit; "-" takes commands as they are
                             typed, and answers each
          --sheet DIR        take a picture of every window into a folder, and end
          --newcomer         let the script meet what a new player does: terms, stories and guides
          --headless         no window, no sound, as fast as possible (with --drive or --sheet)
          --clock TIME       begin at this time, such as 2026-05-01T09:00:00Z
          --size WxH         the window's first size
          --offline          play as if there were no network
          --seed N           the same seed and script play the same game
          --content DIR      read all built content from there, and nothing from bundles
          --server FAULT     let the local server be offline, hung, slow or spoilt, or cut transfers
          --ads FAULT        let the videos load for ever (loading), be none (empty) or not show (failing)
          --serve DIR        run only the server, with its state in there, for several games
          --server-at DIR    play on the server that runs with its state in there
          --second-login     let players sign in by the second way too
          --template PATH    show this template of content/ui by itself, such as Demo/Kit
          --levels [N]       have the automatic player try every level N times, and print how it went
          --career [DAYS]    have the automatic player play from the first start on for that many days, and print how it went
          --restaurant N     with --levels: try only those of this restaurant
          --hand SECONDS     with --levels and --career: how long the player takes between two taps, such as 1.6
          --slips N          with them: one tap in N comes 1 to 3 s late
          --losses N         with them: the player improves the kitchen only after losing a level N times,
                             which with --levels means a kitchen that is a cell behind
          --first-picture OF end after the first picture of the window, or of loading (to measure the start)
        """;

    /// <summary>
    /// DoNotVerify gives the path even if the folder does not exist yet; without it the result
    /// would be empty, and the save would land in a relative folder.
    /// </summary>
    public string DataFolder { get; init; } = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        "quillo");

    /// <summary>
    /// True only after --data, even if that names the usual folder. It decides more than the save's
    /// place: downloads and pictures then stay inside the folder too, and a career run uses it
    /// instead of a scratch folder.
    /// </summary>
    public bool IsDataFolderChosen { get; init; }

    /// <summary>A link that has opened the game; empty without one.</summary>
    public string Link { get; init; } = "";

    /// <summary>
    /// A script file that existed when the command line was read, or "-" for typed commands; null
    /// without --drive.
    /// </summary>
    public string? DriveFile { get; init; }

    /// <summary>
    /// Unlike the script's file, this folder is not checked while parsing, so it need not exist
    /// yet.
    /// </summary>
    public string? SheetFolder { get; init; }

    /// <summary>
    /// Matters only in a driven run: unless this is set, DesktopGame marks the terms as agreed and
    /// turns the newcomer switch off.
    /// </summary>
    public bool IsNewcomer { get; init; }

    public bool Headless { get; init; }

    /// <summary>
    /// True when a script or the automatic player acts in place of a person. Then no message window
    /// opens for missing files, and a data folder in use is reported at once instead of waited for.
    /// Level trials do not count, as they end before any game starts.
    /// </summary>
    public bool IsDriven => DriveFile is not null || SheetFolder is not null || CareerDays > 0;

    public bool IsOffline { get; init; }

    /// <summary>
    /// Null starts the game's clock at the present time.
    /// </summary>
    public DateTimeOffset? Clock { get; init; }

    public (int Width, int Height) Size { get; init; } = (1334, 750);

    /// <summary>Whether the window is to have that size, whatever the player gave it before.</summary>
    public bool IsSizeChosen { get; init; }

    /// <summary>
    /// Null makes Program take the machine's tick count, so that runs differ.
    /// </summary>
    public int? Seed { get; init; }

    /// <summary>
    /// When set, GameFiles.Find uses it alone and does not search the folders around the program
    /// for packages.
    /// </summary>
    public string? ContentFolder { get; init; }

    public ServerFault ServerFault { get; init; }

    public AdFault AdFault { get; init; }

    public bool HasAppleLogin { get; init; }

    /// <summary>Where the server keeps its state that runs instead of a game.</summary>
    public string? ServeFolder { get; init; }

    /// <summary>The server of another program, to be used instead of the game's own.</summary>
    public ServerAccess? ServerAt { get; init; }

    /// <summary>
    /// A path below UI without that prefix: Demo/Kit is made from UI/Demo/Kit. Null starts the
    /// whole game.
    /// </summary>
    public string? Template { get; init; }

    /// <summary>The picture after which the program ends; null to play.</summary>
    public FirstPicture? EndsAfter { get; init; }

    /// <summary>How often the automatic player tries each level; 0 to play as usual.</summary>
    public int LevelTries { get; init; }

    /// <summary>How many days it plays from an empty folder on; 0 to play as usual.</summary>
    public int CareerDays { get; init; }

    /// <summary>The restaurant whose levels it tries; 0 for all.</summary>
    public int Restaurant { get; init; }

    /// <summary>How it plays; null for the usual hands.</summary>
    public PlayerHand? Hand { get; init; }

    /// <summary>
    /// Lets --hand, --slips and --losses build on each other in any order. With "--hand 1.6 --slips
    /// 5", the first changes the calm hand's seconds per tap, and the second changes that result,
    /// so both values last.
    /// </summary>
    private PlayerHand HandOrCalm => Hand ?? LevelTrial.CalmHand;

    /// <exception cref="FormatException">The command line makes no sense; the message says why.</exception>
    public static LaunchOptions Parse(IReadOnlyList<string> arguments)
    {
        var options = new LaunchOptions();
        // Value moves i forward as well, so a value that an option has used is not read again as
        // an option.
        for (var i = 0; i < arguments.Count; i++)
        {
            var name = arguments[i];
            options = name switch
            {
                "--newcomer" => options with { IsNewcomer = true },
                "--headless" => options with { Headless = true },
                "--offline" => options with { IsOffline = true },
                "--second-login" => options with { HasAppleLogin = true },
                "--template" => options with { Template = Value() },
                "--levels" => options with { LevelTries = NumberOr(3) },
                "--career" => options with { CareerDays = NumberOr(7) },
                "--hand" => options with { Hand = options.HandOrCalm with { SecondsPerTap = ParseSeconds(Value()) } },
                "--slips" => options with { Hand = options.HandOrCalm with { TapsPerSlip = ParseNumber(Value()) } },
                "--losses" => options with { Hand = options.HandOrCalm with { LossesPerUpgrade = ParseNumber(Value()) } },
                "--restaurant" => options with { Restaurant = ParseNumber(Value()) },
                "--data" => options with { DataFolder = Path.GetFullPath(Value()), IsDataFolderChosen = true },
                "--drive" => options with { DriveFile = Existing(Value(), static file => file == Typed || File.Exists(file)) },
                "--sheet" => options with { SheetFolder = Value() },
                "--clock" => options with { Clock = ParseTime(Value()) },
                "--size" => options with { Size = ParseSize(Value()), IsSizeChosen = true },
                "--seed" => options with { Seed = ParseNumber(Value()) },
                "--content" => options with { ContentFolder = WithContent(Existing(Value(), Directory.Exists)) },
                "--server" => options with { ServerFault = ParseWord<ServerFault>(Value()) },
                "--first-picture" => options with { EndsAfter = ParseWord<FirstPicture>(Value()) },
                "--ads" => options with { AdFault = ParseWord<AdFault>(Value()) },
                "--serve" => options with { ServeFolder = Path.GetFullPath(Value()) },
                "--server-at" => options with { ServerAt = FindServer(Value()) },
                _ when DesktopLinks.IsLink(name) => options with { Link = name },
                _ => throw new FormatException($"There is no option '{name}'."),
            };

            // Takes the next argument and steps over it: in "--seed 5 --offline", i goes from 0 to
            // 1 here, and the loop continues at 2. A leading dash is allowed, since "--drive -"
            // and "--seed -5" need it. A missing or empty argument is an error.
            string Value() => ++i < arguments.Count && arguments[i].Length > 0
                ? arguments[i]
                : throw new FormatException($"'{name}' needs a value.");

            // Only looks ahead before it decides, so that an option behind it is left for the
            // loop. "--levels 5" gives 5, while "--levels --seed 1" and a final "--levels" give
            // the usual 3.
            int NumberOr(int usual) => i + 1 < arguments.Count && !arguments[i + 1].StartsWith('-') ? ParseNumber(Value()) : usual;
        }

        // Checked after the loop because --headless may stand before the option that drives it.
        // "--headless --career 3" passes as well, since career days count as driven.
        if (options is { Headless: true, IsDriven: false })
            throw new FormatException("'--headless' needs '--drive FILE' or '--sheet DIR'.");
        return options;
    }

    /// <summary>
    /// Hands the path back unchanged, so that the check fits inside a with expression.
    /// </summary>
    private static string Existing(string path, Predicate<string> exists) =>
        exists(path) ? path : throw new FormatException($"There is no '{path}'.");

    /// <summary>
    /// A folder that exists but lacks the root template is refused here, before anything tries to
    /// load from it.
    /// </summary>
    private static string WithContent(string folder) =>
        GameFiles.HasContent(folder) ? folder : throw new FormatException($"There is no built content in '{folder}'.");

    /// <summary>
    /// Accepts a sign but no spaces or separators, whatever the system's language: "-5" is read,
    /// "1,000" is not. 3000000000 does not fit an int and fails with the same message. Ranges are
    /// not checked, so 0 and negative numbers get through.
    /// </summary>
    private static int ParseNumber(string text) =>
        int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw new FormatException($"'{text}' is not a whole number, or too large.");

    /// <summary>A person taps no faster than ten times a second.</summary>
    private static float ParseSeconds(string text) =>
        float.TryParse(text, NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out var seconds) && seconds is >= 0.1f and <= 60
            ? seconds
            : throw new FormatException($"'{text}' is not a number of seconds such as 1.6.");

    /// <summary>The game reckons from 1970 on, and looks years ahead.</summary>
    private static DateTimeOffset ParseTime(string text) =>
        DateTimeOffset.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out var time) && time.Year is >= 1970 and < 9000
            ? time
            : throw new FormatException($"'{text}' is not a time such as 2026-05-01T09:00:00Z.");

    /// <summary>
    /// The lookup happens while parsing, so the shared server must already be running when the game
    /// is started.
    /// </summary>
    private static ServerAccess FindServer(string folder) => SharedServer.Find(folder)
        ?? throw new FormatException($"No server keeps its state in '{folder}': '--serve' starts one.");

    /// <summary>
    /// Case does not matter, so the lower-case words of the help match the enum's names. The
    /// message lists those names, which keeps it right when a member is added.
    /// </summary>
    private static T ParseWord<T>(string text)
        where T : struct, Enum => Enum.TryParse<T>(text, ignoreCase: true, out var word)
        ? word
        : throw new FormatException($"'{text}' is not one of {string.Join(", ", Enum.GetNames<T>()).ToLowerInvariant()}.");

    /// <summary>
    /// The list pattern demands exactly two parts around a small x: "1920x1080" gives (1920, 1080),
    /// while "1920", "1920X1080" and "1x2x3" are refused, as is a zero or negative side.
    /// </summary>
    private static (int Width, int Height) ParseSize(string text) =>
        text.Split('x') is [var width, var height] && int.TryParse(width, out var w) && int.TryParse(height, out var h) && w > 0 && h > 0
            ? (w, h)
            : throw new FormatException($"'{text}' is not a size such as 1920x1080.");
}
