using Google.Protobuf;
using Quillo.Engine.Objects;
using Quillo.Game.Analytics;
using Quillo.Game.Analytics.Sending;
using Quillo.Game.Data.ConfigHub;
using Quillo.Game.Net;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Protocol;

namespace Quillo.Game.Start.Reports;

/// <summary>
/// Brings what the game reports to the game server, a batch at a time. What has not arrived is kept through a restart;
/// without a server the oldest reports make room for new ones.
/// </summary>
public sealed class EventSender : Behaviour, IUpdate, IEventSender
{
    private const int Capacity = 1000;
    private const int LargestBatch = 100;

    /// <summary>In bytes. A link from a web page can be of any length.</summary>
    private const int LargestReport = 1 << 15;

    private const float Pause = 30;
    private const float LongestPause = 600;
    private const float TimeBetweenBackups = 30;

    private readonly string _session = Guid.NewGuid().ToString("N");
    private readonly List<BiEvent> _unsent = [];
    private long _count;
    private float _pause = Pause;
    private float _untilSending = Pause;
    private float _untilBackup = TimeBetweenBackups;
    private bool _isSending;
    private bool _isChanged;

    public int UnsentCount => _unsent.Count;

    private IEventRecord? Record => Stage.Services.Find<IEventRecord>();

    protected override void OnCreated()
    {
        try
        {
            _unsent.AddRange(CSendEvents.Parser.ParseFrom(Record?.ReadUnsent() ?? []).BiEvents);
        }
        catch (InvalidProtocolBufferException damage)
        {
            DebugUtil.LogWarning("The reports of the last run are lost: {0}", damage.Message);
        }
    }

    /// <summary>Reports something with how the player stands.</summary>
    public void Add(BiEventQuillo5 happened)
    {
        happened.Common = PlayerSnapshot.Take();
        Add(new BiEvent { Quillo5 = happened });
    }

    public void Add(BiEventCommon happened)
    {
        happened.UserGroups.Add(Manager<ConfigHubManager>.Instance.GetStatusInfo().ToDictionary());
        Add(new BiEvent { Common = happened });
    }

    public void Update()
    {
        _untilBackup -= Stage.Time.RealDelta;
        if (_untilBackup <= 0 && _isChanged)
            Backup();
        _untilSending -= Stage.Time.RealDelta;
        if (_untilSending <= 0 && !_isSending && _unsent.Count > 0 && Manager<APIManager>.Instance.HasNetwork)
            Send();
    }

    /// <summary>Keeps on the disk what the server does not have yet.</summary>
    public void Backup()
    {
        _untilBackup = TimeBetweenBackups;
        if (!_isChanged)
            return;
        _isChanged = false;
        Record?.WriteUnsent(new CSendEvents { BiEvents = { _unsent } }.ToByteArray());
    }

    protected override void OnDestroyed() => Backup();

    private void Add(BiEvent happened)
    {
        happened.EventId = $"{_session}-{++_count}";
        happened.CreatedAt = (ulong)Clock.DeviceNow;
        happened.SessionId = _session;
        if (happened.CalculateSize() > LargestReport)
            return;
        if (_unsent.Count == Capacity)
            _unsent.RemoveAt(0);
        _unsent.Add(happened);
        _isChanged = true;
    }

    private void Send()
    {
        _isSending = true;
        var batch = _unsent.Take(LargestBatch).ToList();
        Manager<APIManager>.Instance.Send<CSendEvents, SSendEvents>(
            new CSendEvents { BiEvents = { batch }, SentAt = (ulong)Clock.ServerNow },
            _ => OnArrived(batch),
            (_, _, _) => OnFailed());
    }

    private void OnArrived(List<BiEvent> batch)
    {
        _isSending = false;
        _isChanged = true;
        var arrived = batch.Select(happened => happened.EventId).ToHashSet();
        _unsent.RemoveAll(happened => arrived.Contains(happened.EventId));
        _pause = Pause;
        _untilSending = _unsent.Count > 0 ? 0 : _pause;
    }

    /// <summary>Whoever has no server for a while is not worn down by trying.</summary>
    private void OnFailed()
    {
        _isSending = false;
        _pause = Math.Min(_pause * 2, LongestPause);
        _untilSending = _pause;
    }
}
