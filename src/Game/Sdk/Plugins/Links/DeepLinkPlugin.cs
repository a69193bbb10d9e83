/*
 * Listens for links once Init has run and hands on their query part. A query is stored as raw
 * text, then triggered as a parsed event, then counted in analytics. Links without a query are
 * dropped.
 */
using Quillo.Engine;
using Quillo.Engine.Preferences;
using Quillo.Game.Analytics;
using Quillo.Game.Sdk.Core.Events;
using Quillo.Game.Sdk.Core.Events.Services;
using Quillo.Game.Sdk.Core.Utilities;

namespace Quillo.Game.Sdk.Plugins.Links;

/// <summary>Passes on what links from outside ask for, and keeps the last one until somebody has done it.</summary>
public sealed class DeepLinkPlugin
{
    public const string RawQueryKey = "DeepLinkRawQueryString";

    public void Init() => Stage.Current.Services.Find<IDeepLinks>()?.Listen(Instance_LinkActivated);

    private static void Instance_LinkActivated(Uri link)
    {
        // Uri.Query keeps its question mark: "?a=1" becomes "a=1".
        var query = link.Query.TrimStart('?');
        if (query.Length == 0)
            return;
        // Stored before the event goes out, so a listener already finds this link under
        // RawQueryKey.
        Manager<PreferenceStore>.Instance.SetString(RawQueryKey, query);
        Manager<EventManager>.Instance.Trigger(new DeepLinkEvent(Utils.ParseQueryString(query)));
        Manager<BIManager>.Instance.SendCommonGameEvent(CommonGameEventType.COMMON_GAME_EVENT_TYPE_DEEP_LINK, link.AbsoluteUri, query);
    }
}
