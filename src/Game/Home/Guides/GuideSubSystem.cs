using System.Globalization;
using System.Numerics;
using Quillo.Engine;
using Quillo.Engine.Objects;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Rows;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Model;
using Quillo.Game.Sdk.Storage.Records.Main;
using Quillo.Game.Systems;

namespace Quillo.Game.Home.Guides;

/// <summary>Remembers which guides of the home a player has followed, and which one shows now.</summary>
public sealed class GuideSubSystem : GlobalSystem<GuideSubSystem>
{
    private readonly HashSet<int> _cacheGuideFinished = [];
    private GuideId _showingGuide;

    private static StorageDictionary<string, int> Finished =>
        Manager<StorageManager>.Instance.GetStorage<StorageMain>().Guide.GuideFinished;

    public void SetShowingGuide(GuideId id)
    {
        Stage.Current.Log.Info($"{nameof(GuideSubSystem)} show guide id = {id}");
        _showingGuide = id;
        if (id == GuideId.SecondDragBubble)
            QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_FTE_CHANGE_DONE);
    }

    public void ClearShowingGuide() => SetShowingGuide(GuideId.None);

    /// <summary>Whether other windows should wait.</summary>
    public bool IsShowingGuide() => _showingGuide > GuideId.None;

    public GuideId GetShowingGuideId() => _showingGuide;

    /// <summary>A guide that depends on a later one is only kept until the game closes: both are saved together.</summary>
    public void SetFinished(int id)
    {
        var savePoint = GlobalSystem<DataVisiter>.Instance.GetTableGuide(id)?.save_depended ?? 0;
        if (savePoint > 0)
        {
            if (_cacheGuideFinished.Add(id))
                Stage.Current.Log.Info($"{nameof(GuideSubSystem)} finish guide id = {id}, but it has save point, id = {savePoint}, no storage");
            return;
        }

        if (Finished.ContainsKey(Key(id)))
            return;
        Finished[Key(id)] = id;
        Stage.Current.Log.Info($"{nameof(GuideSubSystem)} finish guide id = {id}.");
    }

    public void SetFinished(GuideId id) => SetFinished((int)id);

    /// <summary>Whether a guide is behind the player.</summary>
    /// <param name="guideId">The guide.</param>
    /// <param name="checkSave">False asks only for what this run of the game has seen.</param>
    public bool IsFinished(int guideId, bool checkSave = true)
    {
        if (!Manager<NewcomerSwitch>.Instance.IsOn)
            return true;
        var tables = GlobalSystem<DataVisiter>.Instance;
        if (!checkSave && tables.GetTableGuide(guideId) is not null)
            return _cacheGuideFinished.Contains(guideId);
        var seen = new HashSet<int>();
        while (seen.Add(guideId) && tables.GetTableGuide(guideId) is { save_depended: > 0 } row)
            guideId = row.save_depended;
        return Finished.ContainsKey(Key(guideId));
    }

    public bool IsFinished(GuideId id) => IsFinished((int)id);

    /// <summary>Points at something with a few words that belong to no guide; false when they do not show.</summary>
    public bool TryShowGuideWithTip(SceneObject target, string i18nKey, Vector2 offset, bool isSmallTip, bool showArrow = false) =>
        Manager<NewcomerSwitch>.Instance.IsOn && UIGuidePortraitController.TryShowGuideWithTip(target, i18nKey, offset, isSmallTip, showArrow);

    /// <summary>Tells something in the middle of the screen; false when it does not show.</summary>
    public bool TryShowNormalGuide(string i18nKey, Action? onClose = null) =>
        Manager<NewcomerSwitch>.Instance.IsOn && UIGuidePortraitController.TryShowNormalGuide(i18nKey, onClose);

    public void ResetStorage() => Finished.Clear();

    private static string Key(int id) => id.ToString(CultureInfo.InvariantCulture);
}
