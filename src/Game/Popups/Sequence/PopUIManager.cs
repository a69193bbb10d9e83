using Quillo.Engine;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Game.Data.Rows;
using Quillo.Game.Data.Rows.Settings;
using Quillo.Game.UI.Sequence;
using Quillo.Game.World;

namespace Quillo.Game.Popups.Sequence;

/// <summary>
/// Shows, one after another, what opens by itself when the player has come home.
/// <para>
/// The list of all steps is the table "popuisort" in content/tables/home/popups.sheet. To add one, write a class that
/// derives from <see cref="PopMethod"/> in your feature's folder, and a line with the name of the class in the table,
/// with its <see cref="PopKind"/>. Events need no class: their models name what they open.
/// What comes when, and how much in a visit, is up to <see cref="PopVisit"/> alone. The drive command "popups" tells what each step has answered.
/// </para>
/// </summary>
public sealed class PopUIManager
{
    private static readonly Lazy<IReadOnlyDictionary<string, Type>> Methods = new(static () => typeof(PopMethod).Assembly
        .GetTypes()
        .Where(static type => type.IsSubclassOf(typeof(PopMethod)) && !type.IsAbstract && type.GetConstructor(Type.EmptyTypes) is not null)
        .ToDictionary(static type => type.Name));

    private Routine? _running;

    /// <summary>The present or the last visit.</summary>
    public PopVisit? Visit { get; private set; }

    /// <summary>The steps that have a class. Events name others.</summary>
    public static IEnumerable<string> StepNames => Methods.Value.Keys;

    /// <summary>Whether windows of this visit may still open.</summary>
    public bool IsShowing => _running is { IsDone: false };

    /// <summary>Finds all kinds of steps and learns to read their table, which takes a moment the first time.</summary>
    public static void WarmUp()
    {
        _ = Methods.Value;
        TableManager.DeSerialize<TablePopUiSort>("[{}]"u8);
    }

    /// <summary>All steps in their order.</summary>
    public static IReadOnlyList<PopStep> ReadSteps() =>
        [.. Manager<TableManager>.Instance.GetTable<TablePopUiSort>().Select(static row => new PopStep(row.PopUiEnum, row.Kind, Make(row.PopUiEnum)))];

    /// <summary>The player has come home, and gets first what they have earned.</summary>
    /// <param name="home">With it, the visit ends.</param>
    /// <param name="steps">What is asked, in this order.</param>
    /// <param name="begun">The visit that goes on here, if the player has only changed towns.</param>
    public PopVisit Begin(Behaviour home, IReadOnlyList<PopStep> steps, PopVisit? begun = null)
    {
        Visit = begun ?? new PopVisit(steps);
        _running = home.StartRoutine(Visit.ShowEarned());
        return Visit;
    }

    /// <summary>The player comes home anew.</summary>
    public void End() => Visit = null;

    /// <summary>The player has earned something that was not known yet when its step was asked in this visit: now it opens, too.</summary>
    public void AskAgain(string name)
    {
        if (Visit is { } visit && Manager<ClientMgr>.Instance.WorldController is { } home)
            home.StartRoutine(visit.AskAgain(name));
    }

    /// <summary>The home has nothing more to show of its own. While a visit's windows still open, it goes on as it is.</summary>
    public void BindUiPop()
    {
        if (IsShowing || Manager<ClientMgr>.Instance.WorldController is not { } home)
            return;
        if (Visit is not { StepsLeft: > 0 })
            Visit = new PopVisit(ReadSteps());
        _running = home.StartRoutine(Visit.ShowRest());
    }

    private static PopMethod? Make(string name) =>
        Methods.Value.TryGetValue(name, out var type) ? (PopMethod?)Activator.CreateInstance(type) : Stage.Current.Services.Find<IPopMethods>()?.Find(name);
}
