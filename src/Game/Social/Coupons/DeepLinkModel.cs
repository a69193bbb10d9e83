using System.Collections.Specialized;
using Google.Protobuf;
using Quillo.Engine.Preferences;
using Quillo.Game.Analytics;
using Quillo.Game.Home.Guides;
using Quillo.Game.Home.Stories;
using Quillo.Game.Net;
using Quillo.Game.Sdk.Core.Events.Services;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.Sdk.Plugins.Links;
using Quillo.Game.Social.Friends;
using Quillo.Game.Social.Letters;
using Quillo.Game.Systems;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Windows;
using Quillo.Protocol;

namespace Quillo.Game.Social.Coupons;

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

    /// <summary>And this for one that the player has taken: the next answer to it can't be about a present that got lost.</summary>
    private const string Taken = "taken";

    private readonly OpenClaims _claims = new("coupon");
    private readonly Dictionary<string, Action<bool>?> _underway = [];
    private readonly Queue<CouponData> _refused = [];
    private string _couponId = "";

    private static PreferenceStore Preferences => Manager<PreferenceStore>.Instance;

    /// <summary>The home is there, and nobody is telling the player anything.</summary>
    private static bool CanShow => IHomeWindow.Opened is not null
        && !GlobalSystem<GuideSubSystem>.Instance.IsShowingGuide()
        && !GlobalSystem<StorySubSystem>.Instance.IsShowing;

    /// <summary>A link has come. Whoever passes it on keeps a coupon's link until the server has answered.</summary>
    public void OnWorking(DeepLinkEvent link)
    {
        var coupon = ReadCoupon(link.RawData);
        if (link.Route == CouponRoute && coupon.Length > 0)
        {
            _couponId = coupon;
            TryClaimCoupon();
        }

        if (link.Route == InviteRoute && InvitationCard.ReadCode(link.RawData[InviteCodeKey] ?? "") is { } code)
            Manager<InvitationModel>.Instance.Accept(code);
        if (coupon.Length == 0)
            Preferences.DeleteKey(DeepLinkPlugin.RawQueryKey);
    }

    /// <summary>Redeems what has come by link, also before the player was logged in, and what had no answer the last time.</summary>
    public void TryClaimCoupon()
    {
        if (_couponId.Length == 0 && Preferences.HasKey(DeepLinkPlugin.RawQueryKey))
            _couponId = ReadCoupon(Utils.ParseQueryString(Preferences.GetString(DeepLinkPlugin.RawQueryKey)));
        if (!Manager<APIManager>.Instance.HasLogin)
            return;
        if (_couponId.Length > 0)
            Claim(_couponId);
        foreach (var id in _claims.Ids.Where(id => _claims.Find(id) == Unanswered))
            Claim(id);
    }

    /// <summary>Redeems a coupon; one that is under way is not sent again. One whose present waits already is shown instead.</summary>
    /// <param name="id">Its code.</param>
    /// <param name="answered">Hears whether the server has answered; what it has said is shown by <see cref="GiveCoupon"/>.</param>
    public void Claim(string id, Action<bool>? answered = null)
    {
        if (IsWaiting(id))
        {
            Conclude(id, answered);
            return;
        }

        if (!_underway.TryAdd(id, answered))
        {
            _underway[id] += answered;
            return;
        }

        var kept = _claims.Find(id);
        if (kept is null)
            _claims.Keep(id, Unanswered);
        Manager<APIManager>.Instance.Send<CClaimCoupon, SClaimCoupon>(
            new CClaimCoupon { CouponId = id },
            answer => End(id, ErrorCode.Success, answer.Coupon),
            (code, _, answer) =>
            {
                // The first answer may have been lost, even with the save that had asked: then it has counted, and this one has not got it yet.
                var isOurs = code == ErrorCode.CouponAlreadyClaimedError && kept != Taken && answer?.Coupon is not null;
                End(id, isOurs ? ErrorCode.Success : code, answer?.Coupon);
            });
    }

    /// <summary>Shows what has become of a coupon: a present that waits, or else why there is none.</summary>
    /// <param name="onCloseOver">Runs when the player is done with it.</param>
    /// <returns>Whether there was something to show.</returns>
    public bool GiveCoupon(Action? onCloseOver = null)
    {
        if (CouponController.IsAnyOpen)
            return false;
        if (_claims.Ids.FirstOrDefault(IsWaiting) is { } waiting)
            return CouponController.Open(new CouponData(waiting), FindItems(waiting), onCloseOver);
        return _refused.TryDequeue(out var refused) && CouponController.Open(refused, new Dictionary<int, int>(), onCloseOver);
    }

    /// <summary>Gives the player what a coupon has brought, once.</summary>
    internal void Grant(string id)
    {
        var items = FindItems(id);
        if (!IsWaiting(id))
            return;
        _claims.Replace(id, Taken);
        CommonUtils.AddRewards(items, new ItemChangeReasonArgs(ItemChangeReason.Coupon, id));
    }

    /// <summary>However a link writes the code, it is the same coupon.</summary>
    private static string ReadCoupon(NameValueCollection query) => Uri.UnescapeDataString(query[CouponIdKey] ?? "").Trim().ToUpperInvariant();

    /// <summary>The server has given its present, and the player has not taken it yet.</summary>
    private bool IsWaiting(string id) => _claims.Find(id) is { } content && content != Unanswered && content != Taken;

    private Dictionary<int, int> FindItems(string id) => IsWaiting(id) ? ReadItems(Coupon.Parser.ParseJson(_claims.Find(id)!)) : [];

    /// <summary>Amounts by reward. What this version of the game does not know is left out.</summary>
    private static Dictionary<int, int> ReadItems(Coupon coupon)
    {
        var items = new Dictionary<int, int>();
        foreach (var reward in coupon.Rewards)
        {
            if (MailModel.ParseRewardId(reward.RewardType) is >= 0 and var known)
                items[known] = (int)reward.RewardValue;
        }

        return items;
    }

    private void End(string id, ErrorCode code, Coupon? coupon)
    {
        _underway.Remove(id, out var answered);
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
        Conclude(id, answered);
    }

    private void Conclude(string id, Action<bool>? answered)
    {
        Forget(id);
        answered?.Invoke(true);
        if (CanShow)
            GiveCoupon();
    }

    private void Refuse(string id, string reason)
    {
        if (_claims.Find(id) == Unanswered)
            _claims.Take(id);
        _refused.Enqueue(new CouponData(id, reason));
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
