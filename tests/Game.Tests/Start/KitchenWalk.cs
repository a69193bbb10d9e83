using System.Globalization;
using System.Text.RegularExpressions;
using Quillo.Engine.Driving;
using Quillo.Engine.Objects;
using Quillo.Game.DevTools.Career;
using Quillo.Game.Net;
using Quillo.Game.Net.Accounts;
using Quillo.Game.Popups.Sequence;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Color;
using Quillo.Game.Sdk.Storage.Records.Common;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Social;
using Quillo.Game.Start.SaveChoice;
using Quillo.Game.Store;
using Quillo.Game.Systems;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Windows;
using Quillo.Protocol;
using Quillo.Server;
using Quillo.Server.Api;

namespace Quillo.Game.Tests.Start;

/// <summary>
/// People share three computers and a server, which fails now and then. Notes who has won and bought what, and looks whether they
/// still have it. Each step is a text: "1 win", "1 pay", "2 in ada", "2 out", "1 play", "1 close", "offline", "spoilt",
/// "refuse CGetProfile", "well". Behind it may stand what is answered when the game asks which kitchen stays: "here", "server",
/// "quit", or else the one that has more; "!3" kills the game at its third request.
/// </summary>
internal sealed class KitchenWalk : IAsyncDisposable
{
    private const int Computers = 3;
    private const int Pack = 5;
    private const int GemsInPack = 1300;
    private const string PayButton = "Till/Panel/Sale/PayButton";
    private const string Choice = "ChooseProgress/Choose/Panel/";

    /// <summary>What is tapped on the way home wherever it shows.</summary>
    private static readonly string[] Notices =
    [
        "ChooseProgress/Sure/Panel/SureButton", "ButtonGroup/ButtonOK", "notice/ButtonObject/RetryButton", "shopPurchase/Main/Button", "BtnGroup/ConfirmButton",
        "Done/GoButton", "FBLoginFirst/LaterButton", "SaveProgress/Root/Buttons/close",
    ];

    private static readonly DateTimeOffset Now = new(2026, 5, 1, 9, 0, 0, TimeSpan.Zero);

    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("kitchen-walk");
    private readonly LocalServer _server;
    private readonly Dictionary<int, ServedGame> _games = [];
    private readonly Dictionary<int, string> _folders = [];
    private readonly Dictionary<int, int> _gems = [];
    private readonly List<Gain> _gains = [];
    private readonly List<(int Computer, string Owner)> _owed = [];
    private readonly SortedSet<(int Computer, string Person)> _visits = [];

    /// <summary>The server has let them in, and the game does not know.</summary>
    private readonly HashSet<(int Computer, string Person)> _unheard = [];
    private string[] _words = [];
    private int _computer;
    private string? _refused;
    private int _requestsLeft;
    private int _started;

    public KitchenWalk() => _server = new LocalServer(
        files: null, new ApiSetup(Path.Combine(_folder.FullName, "game.db"), static () => "secret", static () => Now));

    /// <summary>What has happened, for whoever reads of a fault.</summary>
    public List<string> Story { get; } = [];

    private static StorageManager Save => Manager<StorageManager>.Instance;

    private static bool IsSignedIn => Manager<AccountManager>.Instance.HasBindFacebook;

    /// <summary>Whose kitchen it is, as the game says; empty for a guest's.</summary>
    private static string Owner => Save.GetStorage<StorageCommon>().FacebookId.Replace("facebook-", "", StringComparison.Ordinal);

    private ServedGame Game => _games[_computer];

    public static List<string> Invent(Random random)
    {
        string[] acts = ["win", "win", "win", "win", "pay", "in ada", "in ada", "in bruno", "in chidi", "out", "out", "close", "play"];
        string[] troubles = ["offline", "offline", "spoilt", "refuse CGetProfile", "refuse CCreateProfile", "refuse CUpdateProfile", "refuse CLogin", "well", "well", "well"];
        string[] answers = ["here", "server", "quit"];
        var computers = random.Next(2, Computers + 1);
        return [.. Enumerable.Range(0, random.Next(8, 20)).Select(_ => random.Next(6) == 0
            ? Any(troubles)
            : $"{random.Next(computers) + 1} {Any(acts)} {Any(answers)}" + (random.Next(8) == 0 ? $" !{random.Next(12)}" : ""))];

        string Any(string[] words) => words[random.Next(words.Length)];
    }

    /// <summary>Fails when somebody has lost something, or got what is not theirs.</summary>
    public async Task TakeAsync(IEnumerable<string> steps)
    {
        await _server.StartAsync();
        foreach (var step in steps.Append("well"))
            Do(step);
        for (var computer = 1; computer <= Computers; computer++)
        {
            Do($"{computer} close");
            Do($"{computer} play");
            Assert.True(Owner.Length > 0 || HasAll(gain => gain.Owner.Length == 0 && gain.Computer == computer), "a guest has lost something");
            Do($"{computer} close");
        }

        // Everybody signs in wherever they have been. On a new computer, there is what the server has.
        var visits = _visits.ToArray();
        foreach (var (computer, person) in visits)
        {
            Do($"{computer} in {person}");
            Do($"{computer} close");
        }

        foreach (var person in visits.Select(static visit => visit.Person).Distinct())
        {
            Do($"{Computers + 1} in {person}");
            Assert.True(HasAll(gain => gain.Owner == person), $"{person} has lost something");
        }

        Assert.True(_owed.Count == 0, "somebody has paid for nothing");
        Assert.False(_gains.Exists(gain => gain is { Owner: "", IsGivenUp: false } && visits.Any(visit => visit.Computer == gain.Computer)), "nobody has what a guest has left");
    }

    public async ValueTask DisposeAsync()
    {
        foreach (var game in _games.Values)
            game.Dispose();
        await _server.DisposeAsync();
        _folder.Delete(recursive: true);
    }

    private void Do(string step)
    {
        Story.Add(step);
        _words = step.Split(' ');
        if (!int.TryParse(_words[0], out _computer))
        {
            _server.Faults.Set(_words[0] switch { "offline" => ServerFault.Offline, "spoilt" => ServerFault.Spoilt, _ => ServerFault.None });
            _refused = _words.ElementAtOrDefault(1);
            return;
        }

        _requestsLeft = _words[^1][0] == '!' ? int.Parse(_words[^1][1..], CultureInfo.InvariantCulture) : int.MaxValue;
        try
        {
            if (_words[1] == "close")
                End();
            else
                Act();
        }
        catch (GameOver)
        {
            Story[^1] += " (the game has ended)";
        }
    }

    private void Act()
    {
        if (_words[1] == "in")
            _visits.Add((_computer, _words[2]));
        GoHome(_words[1] switch { "in" => _words[2], "out" => "", _ => null });
        if (_words[1] == "in" && Owner.Length == 0)
            _unheard.Add((_computer, _words[2]));
        if (_words[1] == "win")
            Win();
        else if (_words[1] == "pay")
            Pay();

        // The game stays open for a while.
        Step(2000);
        foreach (var gain in Read(Save.ToJson()))
        {
            // Whoever has played as a guest, and signs in, takes that along.
            if (gain.Owner.Length == 0 && _visits.Contains((gain.Computer, Owner)))
                gain.Owner = Owner;

            // A guest's kitchen may have somebody's account already, and the game has not heard of that: then the next one gets it, too.
            var isGuests = gain.IsGuests && (Owner.Length == 0 ? gain.Computer == _computer : _unheard.Contains((gain.Computer, Owner)));
            Assert.True(gain.Owner == Owner || isGuests, $"{Owner} has {gain} on {_computer}");
        }
    }

    private void Win()
    {
        Manager<ProfileExchange>.Instance.BeginLevel();

        // Some levels take long enough for the server to come back.
        Step(_gains.Count % 3 == 0 ? 2500 : 5);
        var highest = Save.GetStorage<StorageCook>().MaxLevel;
        var next = highest == 0 ? 1031 : CommonUtils.GetNextLevelOnMainRoad(CommonUtils.GetNextLevelOnMainRoad(highest));
        Game.Play("tap 3 3");
        Keep();
        Game.Play($"reach {next}");
        Manager<ProfileExchange>.Instance.EndLevel();
        Save.SaveAndFlush();
    }

    private void Pay()
    {
        Manager<StoreUIModel>.Instance.Purchase(Pack);
        Step(300);
        if (Find(PayButton) is null)
            return;
        _owed.Add((_computer, Owner));
        Tap(PayButton);
        Step(60);
        GoHome(person: null);
    }

    /// <summary>A level is won, or gems have come that were paid for: a mark in the save stands for it.</summary>
    private void Keep()
    {
        Save.GetStorage<StorageColor>().Extension[$"walk.{_gains.Count}."] = "1";
        _gains.Add(new Gain(_gains.Count, _computer) { Owner = Owner, IsGuests = Owner.Length == 0 });
        Story[^1] += $" -> {_gains[^1]}";
    }

    private HashSet<Gain> Read(string save) =>
        [.. Regex.Matches(save, @"walk\.(\d+)\.").Select(match => _gains[int.Parse(match.Groups[1].Value, CultureInfo.InvariantCulture)])];

    private bool HasAll(Func<Gain, bool> isTheirs) => _gains.Where(gain => !gain.IsGivenUp && isTheirs(gain)).All(Read(Save.ToJson()).Contains);

    /// <summary>Past all that the game asks and tells on the way.</summary>
    /// <param name="person">As whom; nobody in particular if empty, and whoever is there if null.</param>
    private void GoHome(string? person)
    {
        if (!_games.ContainsKey(_computer))
        {
            var computer = _computer;
            _folders.TryAdd(computer, _folder.CreateSubdirectory($"{computer}").FullName);
            _games[computer] = new ServedGame(_server, _folders[computer], Now.AddMinutes(_started++));
            Save.Rebuilt += () => _gems.Remove(computer);
        }

        var triesLeft = 3;
        for (var looks = 0; looks < 500; looks++)
        {
            Step(20);
            var isReady = triesLeft == 0 || person is null || (IsSignedIn ? Owner : "") == person;
            if (Find(Choice + "NewButton") is not null)
                Choose();
            else if (!isReady && Tap("FBLoginFirst/FirstButton", "Buttons/FBSignButton"))
                triesLeft--;
            else if (Tap([$"People/{(string.IsNullOrEmpty(person) ? Owner : person)}", .. Notices]))
                continue;
            else if (Manager<PopUIManager>.Instance.IsShowing && Manager<UIManager>.Instance.Stack is [.., { IsLeaving: false } news])
                news.OnBack();
            else if (Find("Login/PlayButton") is null && new ObjectFinder(Game.Stage).FindShown("UIDecorationMain/PlayButton") is null)
                Thread.Sleep(2);
            else if (isReady && (person?.Length == 0 || !Tap("Login/PlayButton")))
                return;
            else if (!isReady && IsSignedIn && triesLeft-- > 0)
                GlobalSystem<FaceBookSubSystem>.Instance.Logout();
            else if (!isReady && !Tap("Login/SaveProgressButton"))
                FBLoginFirstController.Open("settings");
        }

        Assert.Fail($"the game hangs before {string.Join(' ', Manager<UIManager>.Instance.Stack.Select(static window => window.Object.Name))}");
    }

    private void Choose()
    {
        var server = Manager<ProfileExchange>.Instance.InConflictProfile!.Json;
        var (here, there) = (Read(Save.ToJson()), Read(server));
        Story[^1] += $" [here {string.Join(' ', here)}, there {string.Join(' ', there)}]";
        if (_words.Contains("quit"))
        {
            End();
            throw new GameOver();
        }

        var takesHere = _words.Contains("here") || (!_words.Contains("server") && there.IsSubsetOf(here));
        foreach (var gain in takesHere ? there.Except(here) : here.Except(there))
            gain.IsGivenUp = true;
        var isHereNewer = SaveSummary.OfBoth(server)[0].IsHere;
        Tap(Choice + (isHereNewer == takesHere ? "NewButton" : "OldButton"));
        Step(60);
    }

    private void End(bool isKilled = false)
    {
        if (!_games.Remove(_computer, out var game))
            return;
        game.Step();
        if (isKilled)
        {
            _folders[_computer] = Kills.Copy(_folders[_computer], "preferences", "till");
            Save.Exchange = null;
        }

        game.Dispose();
    }

    /// <summary>A button that can be tapped.</summary>
    private SceneObject? Find(string button) =>
        new ObjectFinder(Game.Stage).FindShown(button) is { } found && new Sight(Game.Stage).IsInFront(found) ? found : null;

    /// <summary>Taps the first of some buttons that is there, if one is.</summary>
    private bool Tap(params string[] buttons)
    {
        if (buttons.Select(Find).FirstOrDefault(static found => found is not null) is not { } button)
            return false;
        var place = new Sight(Game.Stage).PlaceOf(button);
        Game.Stage.Pointer.Report(place, down: true);
        Step();
        Game.Stage.Pointer.Report(place, down: false);
        Step();
        return true;
    }

    private void Step(int frames = 1)
    {
        for (; frames > 0; frames--)
        {
            if (_refused is not null)
                _server.Faults.Refuse(_refused, ErrorCode.UnknownError);
            Game.Step();
            var gems = Save.GetStorage<StorageCook>().CookingDiamond.GetValue();
            if (gems - _gems.GetValueOrDefault(_computer, gems) == GemsInPack)
            {
                Assert.True(_owed.Remove((_computer, Owner)) || _owed.Remove((_computer, "")), $"{Owner} gets gems on {_computer} that they have not paid for");
                Keep();
                Save.SaveAndFlush();
            }

            _gems[_computer] = gems;
            if (!Manager<APIManager>.Instance.IsAsking)
                continue;
            SpinWait.SpinUntil(static () => !Manager<APIManager>.Instance.IsAsking, TimeSpan.FromMinutes(1));
            if (--_requestsLeft > 0)
                continue;
            End(isKilled: true);
            throw new GameOver();
        }
    }

    /// <summary>A level won, or gems bought.</summary>
    private sealed class Gain(int number, int computer)
    {
        public int Computer => computer;

        public required string Owner { get; set; }

        /// <summary>Nobody was signed in.</summary>
        public required bool IsGuests { get; init; }

        /// <summary>Its owner has chosen the other kitchen.</summary>
        public bool IsGivenUp { get; set; }

        public override string ToString() => $"{number}({(Owner.Length > 0 ? Owner : $"guest on {computer}")})";
    }

    private sealed class GameOver : Exception;
}
