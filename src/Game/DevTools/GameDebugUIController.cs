/*
 * Shows the commands of the `DeveloperConsole` as rows and runs the line that is typed or picked.
 * `PrivateAwake` binds the controls and fills `_rows` once; `ShowMatching` later only hides or
 * shows those rows. A click on a row fills the line without running it. `Do` hands the line to the
 * console, and `Tell` gets back what was printed or why it failed.
 */
using Quillo.Engine;
using Quillo.Engine.Driving;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Data.Remote;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.DevTools;

/// <summary>The developers' page: every command of the scripts with a line of help, to be searched and done at once.</summary>
public sealed class GameDebugUIController : UIWindowController
{
    public const string Path = "Common/GameDebugUI";

    private const string Panel = "GameDebugUI";
    private const string RowUi = "UI/Cooking/Common/GameDebugRow";

    private readonly List<(DriveOption Option, SceneObject Row)> _rows = [];

    /// <summary>
    /// Null when the running game has no console registered, and then `Open` shows nothing.
    /// </summary>
    private static DeveloperConsole? Console => Stage.Current.Services.Find<DeveloperConsole>();

    public static void Open()
    {
        if (!Manager<DebugModel>.Instance.CloseDebug && Console is not null)
            Manager<UIManager>.Instance.OpenCookingWindow(Path, UIWindowType.PopupTip);
    }

    protected override void PrivateAwake()
    {
        BindEvent(Panel + "/Title/close", _ => Leave(GetItem(Panel)));
        BindEvent(Panel + "/DoButton", _ => Do());
        GetItem<TextField>(Panel + "/Search")!.Changed += ShowMatching;
        GetItem<TextField>(Panel + "/Line")!.Submitted += Do;
        var content = GetItem(Panel + "/List/Viewport/Content")!;
        foreach (var option in Console?.Options ?? [])
            _rows.Add((option, MakeRow(option, content)));
        Manager<SecondClock>.Instance.Follow(GetItem(Panel)!, ShowFigures);
    }

    private void ShowFigures() => GetItem<Label>(Panel + "/Figures")!.Text = AdFigures.Tell();

    private SceneObject MakeRow(DriveOption option, SceneObject content)
    {
        var row = Stage.Templates.Make(RowUi, content)!;
        row.Find("Name")!.Get<Label>()!.Text = $"{option.Name} {option.Usage}";
        row.Find("Help")!.Get<Label>()!.Text = option.Help;
        // `Trim` takes away the space that an empty example leaves behind: "clear " becomes
        // "clear".
        row.Get<Button>()!.Clicked += () => GetItem<TextField>(Panel + "/Line")!.Text = $"{option.Name} {option.Usage}".Trim();
        return row;
    }

    private void ShowMatching(string wanted)
    {
        // Searches name and help, but not the example. An empty search matches every row and so
        // brings them all back.
        foreach (var (option, row) in _rows)
            row.SetActive($"{option.Name} {option.Help}".Contains(wanted.Trim(), StringComparison.OrdinalIgnoreCase));
    }

    private void Do()
    {
        // A line of nothing but spaces is ignored.
        if (GetItem<TextField>(Panel + "/Line")!.Text.Trim() is { Length: > 0 } line)
            Console?.Do(line, Tell);
    }

    private void Tell(string result)
    {
        // A command can end after the page has closed, and its answer is then dropped.
        if (IsOpen)
            GetItem<Label>(Panel + "/Result")!.Text = result.Length > 0 ? result : "Done.";
    }
}
