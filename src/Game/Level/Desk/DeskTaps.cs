using System.Numerics;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Game.Events;
using Quillo.Game.Level.Devices;
using Quillo.Game.Level.Devices.Cookers;
using Quillo.Game.Level.Guides;
using Quillo.Game.Level.Rules;

namespace Quillo.Game.Level.Desk;

/// <summary>
/// Finds out which device a tap means. A tap is answered as soon as the finger comes down: by the nearest device that
/// can do something with it, else by the nearest one at all, and a second one of that kind throws food away.
/// </summary>
public sealed class DeskTaps
{
    private static readonly double Never = double.NegativeInfinity;

    /// <summary>Nobody taps burnt food for anything else, so the second tap may take its time.</summary>
    private const double SecondsBetweenTapsOnBurnt = 0.8;

    private readonly SceneObject _responseRoot;
    private readonly List<SceneObject> _responseAreas = [];
    private readonly Dictionary<string, BaseComponent> _responseMap = new(StringComparer.Ordinal);
    private readonly List<(float Distance, SceneObject Area)> _hits = [];
    private double _lastClickTime = Never;
    private string _lastClickArea = "";

    internal DeskTaps(SceneObject responseRoot)
    {
        _responseRoot = responseRoot;
        foreach (var child in responseRoot.Children.ToArray())
        {
            if (child.Children.Count == 0)
                _responseAreas.Add(child);
            foreach (var area in child.Children.ToArray())
            {
                area.SetParent(responseRoot, keepWorldPlace: true);
                _responseAreas.Add(area);
            }
        }

        responseRoot.SetActive(false);
    }

    /// <summary>Whether the player may tap the desk.</summary>
    public bool AllowClickDesk { get; set; } = true;

    public bool AllowDoubleClickDesk { get; set; } = true;

    private static GameGuideManager Guides => Manager<GameGuideManager>.Instance;

    /// <summary>Gives a device its tap zone: that of its upgrade level, if there is one.</summary>
    public void BindResponseArea(string areaName, BaseComponent component, int level)
    {
        if (level < 0)
            return;
        var ofLevel = $"{areaName}Level{level}";
        if (_responseAreas.Exists(area => area.Name == ofLevel))
            _responseMap[ofLevel] = component;
        else if (_responseAreas.Exists(area => area.Name == areaName))
            _responseMap[areaName] = component;
    }

    /// <summary>Answers the press of this frame, unless it was on a button, or one that a guide hands on.</summary>
    /// <param name="clickPos">A point of the response root; 0, 0 for the pointer.</param>
    /// <param name="force">Also while taps are switched off.</param>
    public void CheckClickEvent(Vector2 clickPos, bool force)
    {
        if (!AllowClickDesk && !force)
            return;
        var stage = _responseRoot.Stage;
        if (clickPos != Vector2.Zero)
            DoCheckLickEvent(clickPos);
        else if (stage.Pointer is { WasPressed: true, IsOverClickable: false })
            DoCheckLickEvent(_responseRoot.Transform.ToLocal(stage.UiCamera.ToWorld(stage.Pointer.Place)));
    }

    /// <summary>Answers a tap on a point of the response root.</summary>
    public void DoCheckLickEvent(Vector2 clickLocalPos)
    {
        FindHits(clickLocalPos);
        if (Find(static (device, _) => device.Precheck_OnBtnClick()) is ({ } tapped, _))
        {
            ForgetTap();
            tapped.OnBtnClick(doScale: true);
            TellOfTouch(tapped);
            return;
        }

        var now = _responseRoot.Stage.Time.RealNow;
        if (AllowDoubleClickDesk
            && Find((device, area) => area == _lastClickArea && now - _lastClickTime <= TimeForTwoTaps(device) && device.Precheck_OnDoubleClick()) is ({ } twice, _))
        {
            ForgetTap();
            twice.OnDoubleClick(doScale: true);
            TellOfTouch(twice);
            return;
        }

        if (Find(static (_, _) => true) is not ({ } idle, var name))
            return;
        idle.OnBtnClick(doScale: true);
        (_lastClickTime, _lastClickArea) = (now, name);
    }

    internal void Reset()
    {
        AllowClickDesk = true;
        AllowDoubleClickDesk = true;
        ForgetTap();
    }

    /// <summary>Only of taps that have done something.</summary>
    private static void TellOfTouch(BaseComponent device) =>
        Manager<EventDispatcher>.Instance.DispatchEvent(new GuideGameEvent(GGEventTypeEnum.TouchArea, device.BaseAreaId));

    private static double TimeForTwoTaps(BaseComponent device) =>
        device is CookComponent { IsOverCooked: true } ? SecondsBetweenTapsOnBurnt : GameCommonConst.C_ClickDeltaTimeDuration;

    private void ForgetTap() => (_lastClickTime, _lastClickArea) = (Never, "");

    /// <summary>Collects the zones under a point, the nearest first.</summary>
    private void FindHits(Vector2 point)
    {
        _hits.Clear();
        foreach (var area in _responseAreas)
        {
            var zone = Rect.FromSize(area.Transform.LocalPosition + area.Transform.Corner, area.Transform.Size);
            if (zone.Contains(point))
                _hits.Add((Vector2.DistanceSquared(point, zone.Centre), area));
        }

        _hits.Sort(static (one, other) => one.Distance.CompareTo(other.Distance));
    }

    /// <summary>The first device under the finger that passes a test, unless a guide keeps it closed.</summary>
    private (BaseComponent? Device, string Area) Find(Func<BaseComponent, string, bool> test)
    {
        foreach (var (_, area) in _hits)
        {
            if (_responseMap.TryGetValue(area.Name, out var device) && !Guides.IsAreaIdInBlackList(device.BaseAreaId) && test(device, area.Name))
                return (device, area.Name);
        }

        return (null, "");
    }
}
