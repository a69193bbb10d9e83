using System.Text.Json;
using System.Text.Json.Nodes;
using Quillo.Engine;
using Quillo.Engine.Preferences;
using Quillo.Engine.Routines;
using Quillo.Game.Analytics;
using Quillo.Game.Sdk.Core.Events;
using Quillo.Game.Sdk.Core.Events.Services;
using Quillo.Game.Sdk.Core.Native;

namespace Quillo.Game.Sdk.Assets.Versions;

/// <summary>
/// Knows from the game server whether this program may still be played. An answer that comes too late counts at the
/// next question.
/// </summary>
public sealed class AppVersionCheck
{
    private const string Route = "minSupportAppVer";
    private const string WaitKey = "CheckAppVersionWaitTime";

    /// <summary>In seconds of game time.</summary>
    private const double AnswerLasts = 86_400;

    private readonly Stage _stage = Stage.Current;
    private readonly VersionManager _versions = Manager<VersionManager>.Instance;
    private readonly PreferenceStore _preferences = Manager<PreferenceStore>.Instance;
    private readonly int _versionCode;
    private readonly IClientConfigSource? _source;
    private double? _asked;

    public AppVersionCheck()
        : this(OrvaneNativeBridge.VersionCode, Stage.Current.Services.Find<IClientConfigSource>())
    {
    }

    /// <param name="versionCode">Of this program.</param>
    /// <param name="source">Null without a game server; then every program is new enough.</param>
    public AppVersionCheck(int versionCode, IClientConfigSource? source)
    {
        _versionCode = versionCode;
        _source = source;
        _versions.ProtectEnded += () => _asked = null;
    }

    public AppUpdateResult Status { get; private set; }

    /// <summary>Reports once: what the server says, or after a while what is known without it.</summary>
    /// <param name="report">Takes the result.</param>
    /// <param name="waitWhenForced">For how many seconds the next start waits for the server if this program is too old.</param>
    public void CheckAppVersion(Action<AppUpdateResult> report, float waitWhenForced = 0) => Check(report, waitWhenForced);

    /// <summary>The same, but waits for the server as long as that takes.</summary>
    public void CheckAppVersionSync(Action<AppUpdateResult> report) => Check(report, waitWhenForced: null);

    private void Check(Action<AppUpdateResult> report, float? waitWhenForced)
    {
        var isKnown = _asked is { } asked && _stage.Time.Now - asked < AnswerLasts;
        if (_source is null || isKnown || _versions.OfflineMode || _versions.ProtectMode)
        {
            report(Status);
            return;
        }

        _asked = _stage.Time.Now;
        Count(CommonGameEventType.COMMON_GAME_EVENT_TYPE_CHECK_UPDATE_START);
        Action<AppUpdateResult>? waiting = report;
        _stage.Routines.Start(Ask(_source, waitWhenForced, Report));
        if (waitWhenForced is not null)
            _stage.Routines.Start(ReportLater(_preferences.GetFloat(WaitKey), Report));

        void Report()
        {
            var first = waiting;
            waiting = null;
            first?.Invoke(Status);
        }
    }

    private static IEnumerator<Wait?> ReportLater(float seconds, Action report)
    {
        yield return Wait.RealSeconds(seconds);
        report();
    }

    private IEnumerator<Wait?> Ask(IClientConfigSource server, float? waitWhenForced, Action report)
    {
        var answer = server.GetAsync(Route);
        yield return Wait.For(answer);
        if (answer.IsCompletedSuccessfully && TryRead(answer.Result, out var status))
        {
            Status = status;
            if (waitWhenForced is { } wait)
                _preferences.SetFloat(WaitKey, status == AppUpdateResult.Force ? wait : 0);
            Manager<EventManager>.Instance.Trigger(new CheckUpdateEvent(CheckUpdateEventType.CHECK_UPDATE_EVENT_TYPE_FINISH, status));
            Count(CommonGameEventType.COMMON_GAME_EVENT_TYPE_CHECK_UPDATE_SUCCESS, status.ToString());
        }
        else
        {
            Status = AppUpdateResult.Newest;
            var failure = answer.Exception?.InnerException;
            Count(CommonGameEventType.COMMON_GAME_EVENT_TYPE_CHECK_UPDATE_FAILURE, (failure as ClientConfigException)?.Code ?? "", failure?.Message ?? "");
        }

        report();
    }

    /// <summary>The answer is {"google": code, "force": {"google": true}}; the inner object may also come as a text.</summary>
    private bool TryRead(string json, out AppUpdateResult status)
    {
        status = AppUpdateResult.Newest;
        try
        {
            var answer = JsonNode.Parse(json);
            if (_versionCode >= (answer?["google"]?.GetValue<int>() ?? 0))
                return true;
            var force = answer!["force"];
            if (force is JsonValue text && text.TryGetValue(out string? inner))
                force = JsonNode.Parse(inner);
            status = force?["google"]?.GetValue<bool>() == true ? AppUpdateResult.Force : AppUpdateResult.Suggested;
            return true;
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException or FormatException)
        {
            return false;
        }
    }

    private static void Count(CommonGameEventType type, params string[] parameters) =>
        Manager<BIManager>.Instance.SendCommonGameEvent(type, parameters);
}
