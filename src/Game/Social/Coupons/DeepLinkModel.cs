using Google.Protobuf;
using Quillo.Engine.Preferences;
using Quillo.Game.Analytics;
using Quillo.Game.App.Root;
using Quillo.Game.Home;
using Quillo.Game.Net;
using Quillo.Game.Sdk.Core;
using Quillo.Game.Sdk.Plugins;
using Quillo.Game.UI;
using Quillo.Protocol;

namespace Quillo.Game.Social;

/// <summary>
/// Redeems coupons that come by link or are typed in. One that can't be redeemed yet is tried again whenever the player
/// comes home. What a coupon has brought lies in the save until the player takes it.
/// </summary>
public sealed class DeepLinkModel
{
    private const string CouponRoute = "coupon";
    private const string CouponIdKey = "couponId";
    private const string InviteRoute = "invite";
    private const string InviteCodeKey = "invite_code";

    /// <summary>The save has this for a coupon whose answer never came.</summary>
    private const string Unanswered = "";

    private readonly OpenClaims _claims = new("coupon");
    private readonly HashSet<string> _underway = [];
    private readonly List<CouponData> _results = [];
    private string _couponId = "";

    private static PreferenceStore Preferences => Manager<PreferenceStore>.Instance;

    /// <summary>The home is there, and nobody is telling the player anything.</summary>
    private static bool CanShow => UIDecorationMainController.Opened is not null
        && !GlobalSystem<GuideSubSystem>.Instance.IsShowingGuide()
        && !GlobalSystem<StorySubSystem>.Instance.IsShowing;

    /// <summary>A link has come. What it asks for is not kept here: who passes it on does that.</summary>
    public void OnWorking(DeepLinkEvent link)
    {
        if (link.Route == CouponRoute && link.RawData[CouponIdKey] is { Length: > 0 } id)
        {
            _couponId = id;
            TryClaimCoupon();
        }

        if (link.Route == InviteRoute && InvitationCard.ReadCode(link.RawData[InviteCodeKey] ?? "") is { } code)
            Manager<InvitationModel>.Instance.Accept(code);
        Preferences.DeleteKey(DeepLinkPlugin.RawQueryKey);
    }

    /// <summary>Redeems what has come by link, also before the player was logged in, and what had no answer the last time.</summary>
    public void TryClaimCoupon()
    {
        if (_couponId.Length == 0 && Preferences.HasKey(DeepLinkPlugin.RawQueryKey))
            _couponId = Utils.ParseQueryString(Preferences.GetString(DeepLinkPlugin.RawQueryKey))[CouponIdKey] ?? "";
        if (!Manager<APIManager>.Instance.HasLogin)
            return;
        if (_couponId.Length > 0)
            Claim(_couponId);
        foreach (var id in _claims.Ids.Where(id => _claims.Find(id) == Unanswered))
            Claim(id);
    }

    /// <summary>Redeems a coupon, unless that is under way.</summary>
    /// <param name="id">Its code.</param>
    /// <param name="answered">Hears whether the server has answered; what it has said is shown by <see cref="GiveCoupon"/>.</param>
    public void Claim(string id, Action<bool>? answered = null)
    {
        if (!_underway.Add(id))
            return;
        var kept = _claims.Find(id);
        if (kept is null)
            _claims.Keep(id, Unanswered);
        Manager<APIManager>.Instance.Send<CClaimCoupon, SClaimCoupon>(
            new CClaimCoupon { CouponId = id },
            answer => End(id, ErrorCode.Success, answer.Coupon, answered),
            (code, _, answer) =>
            {
                // The answer to the first try may have been lost: then it has counted, and this save has not got it yet.
                var isOurs = code == ErrorCode.CouponAlreadyClaimedError && kept == Unanswered && answer?.Coupon is not null;
                End(id, isOurs ? ErrorCode.Success : code, answer?.Coupon, answered);
            });
    }

    /// <summary>Shows what has become of a coupon, the oldest first.</summary>
    /// <param name="onCloseOver">Runs when the player is done with it.</param>
    /// <returns>Whether there was something to show.</returns>
    public bool GiveCoupon(Action? onCloseOver = null)
    {
        var waiting = _claims.Ids.Where(id => _claims.Find(id) is { Length: > 0 } && _results.All(result => result.CouponId != id));
        _results.AddRange(waiting.Select(static id => new CouponData(id)).ToArray());
        if (_results.Count == 0 || CouponController.IsAnyOpen)
            return false;
        var oldest = _results[0];
        _results.RemoveAt(0);
        return CouponController.Open(oldest, oldest.IsError ? [] : FindItems(oldest.CouponId), onCloseOver);
    }

    /// <summary>Gives the player what a coupon has brought, once.</summary>
    internal void Grant(string id)
    {
        var items = FindItems(id);
        if (_claims.Take(id) is null)
            return;
        foreach (var (place, amount) in items)
            CommonUtils.AddReward(place, amount, new ItemChangeReasonArgs(ItemChangeReason.Coupon, id));
    }

    private Dictionary<int, int> FindItems(string id) =>
        _claims.Find(id) is { Length: > 0 } content ? ReadItems(Coupon.Parser.ParseJson(content)) : [];

    /// <summary>Amounts by the rewards' places in the table. What this version of the game does not know is left out.</summary>
    private static Dictionary<int, int> ReadItems(Coupon coupon)
    {
        var items = new Dictionary<int, int>();
        foreach (var reward in coupon.Rewards)
        {
            if (MailModel.ParseRewardId(reward.RewardType) is >= 0 and var place)
                items[place] = (int)reward.RewardValue;
        }

        return items;
    }

    private void End(string id, ErrorCode code, Coupon? coupon, Action<bool>? answered)
    {
        _underway.Remove(id);
        if (code == ErrorCode.Success && ReadItems(coupon!).Count > 0)
            _claims.Keep(id, JsonFormatter.Default.Format(coupon));
        else if (ReasonOf(code) is { } reason)
            Refuse(id, reason);
        else
        {
            answered?.Invoke(false);
            return;
        }

        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_COUPON, id, status: $"{code}");
        Forget(id);
        answered?.Invoke(true);
        if (CanShow)
            GiveCoupon();
    }

    private void Refuse(string id, string reason)
    {
        _claims.Take(id);
        _results.Add(new CouponData(id, reason));
    }

    private void Forget(string id)
    {
        if (_couponId != id)
            return;
        _couponId = "";
        Preferences.DeleteKey(DeepLinkPlugin.RawQueryKey);
    }

    /// <summary>Null for what may go well another time.</summary>
    private static string? ReasonOf(ErrorCode code) => code switch
    {
        ErrorCode.CouponNotExistsError => "not_exists",
        ErrorCode.CouponAlreadyClaimedError => "already_claimed",
        ErrorCode.CouponExpireError => "expire",
        ErrorCode.CouponNoMoreError => "no_more",
        _ => null,
    };
}
