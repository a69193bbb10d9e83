using System.Text.Json;
using Google.Protobuf;
using Quillo.Engine;
using Quillo.Engine.Preferences;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Languages;
using Quillo.Game.Events;
using Quillo.Game.Net;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.Social.Events;
using Quillo.Game.UI.Badges;
using Quillo.Game.UI.Common;
using Quillo.Game.World;
using Quillo.Protocol;

namespace Quillo.Game.Social.Letters;

/// <summary>The letters that the game server has for the player, and which of them were read on this device.</summary>
public sealed class MailModel
{
    private const string ReadStateKey = "MAIL_READ_STATE";
    private const string RedPoint = "menu.mailbox.system";
    private const float RequestCooldown = 2;

    /// <summary>Until then, no letter opens by itself.</summary>
    private const int LastQuietLevel = 1051;

    private readonly Dictionary<string, SystemMail> _mails = [];
    private readonly Dictionary<string, Action<bool>?> _underway = [];
    private readonly OpenClaims _claims = new("mail");
    private Dictionary<string, bool>? _readStates;
    private double _freeAt;

    /// <summary>By the letters' ids.</summary>
    public IReadOnlyDictionary<string, SystemMail> Mails => _mails;

    /// <summary>The last question for letters had no answer.</summary>
    public bool IsOffline { get; private set; }

    /// <summary>Whether letters can be asked for again.</summary>
    public bool IsRequestCooldownGood => Stage.Current.Time.RealNow >= _freeAt;

    private static APIManager Server => Manager<APIManager>.Instance;

    private static PreferenceStore Preferences => Manager<PreferenceStore>.Instance;

    /// <summary>The id of the reward that the server calls so; -1 when there is none.</summary>
    public static int ParseRewardId(string name) =>
        Manager<GameConfigManager>.Instance.RewardsConfigs.FirstOrDefault(row => row.Name == name)?.Id ?? -1;

    /// <summary>In the player's language, or else in English.</summary>
    public static (string Title, string Message) GetInfo(Mail mail)
    {
        var language = Manager<LocalizationManager>.Instance;
        if (!mail.LocaleMailInfos.TryGetValue(language.GetCurrentLocale(), out var info) && !mail.LocaleMailInfos.TryGetValue("en", out info))
            info = mail.MailInfo ?? new Mail.Types.MailInfo();
        return (language.MarkPhrases(info.Title), language.MarkPhrases(info.Message));
    }

    public void EnterCooldown() => _freeAt = Stage.Current.Time.RealNow + RequestCooldown;

    /// <summary>Asks the game server for letters, but not all the time.</summary>
    public void RequestMailList()
    {
        if (!IsRequestCooldownGood)
            return;
        EnterCooldown();
        DebugUtil.Log("Start RequestMailList ");
        Server.Send<CListMail, SListMail>(new CListMail(), OnList, (code, text, _) =>
        {
            DebugUtil.LogWarning("OnRequestMailsError : {0} {1}", code, text);
            _freeAt = 0;
            IsOffline = true;
            Manager<EventDispatcher>.Instance.DispatchEvent(new RefreshSystemMailEvent());
        });
    }

    /// <summary>Takes what lies in a letter. Whoever asks again while the server thinks gets the same answer.</summary>
    /// <param name="id">The letter.</param>
    /// <param name="ended">Hears whether the player has it now.</param>
    public void ClaimMail(string id, Action<bool>? ended = null)
    {
        if (_underway.TryGetValue(id, out var others))
        {
            _underway[id] = others + ended;
            return;
        }

        var wasAsked = _claims.Find(id) is not null;
        if (!wasAsked)
        {
            if (!_mails.TryGetValue(id, out var mail))
            {
                ended?.Invoke(false);
                return;
            }

            _claims.Keep(id, JsonFormatter.Default.Format(new Mail { MailInfo = mail.Mail.MailInfo, Rewards = { mail.Mail.Rewards } }));
        }

        _underway.Add(id, ended);
        DebugUtil.Log("Claim mail Id : {0}", id);
        Server.Send<CClaimMail, SClaimMail>(new CClaimMail { MailId = id }, _ => End(id, isOurs: true), (code, text, answer) =>
        {
            DebugUtil.LogWarning("OnClaimError : {0} {1}", code, text);

            // The answer to the first try may have been lost: then it has counted, and this save has not got it yet.
            if (code == ErrorCode.HomeNoMailError)
                End(id, isOurs: wasAsked && answer?.MailId == id);
            else if (_underway.Remove(id, out var waiting))
                waiting?.Invoke(false);
        });
    }

    public bool GetIsReadStateById(string id) => ReadStates.GetValueOrDefault(id);

    public void SetIsReadStateById(string id, bool isRead)
    {
        ReadStates[id] = isRead;
        Preferences.SetString(ReadStateKey, JsonSerializer.Serialize(ReadStates));
        CheckIsHaveNoReadSystemMails();
    }

    /// <summary>Tells the way to the mail box that letters have come or gone.</summary>
    /// <returns>Whether there is any.</returns>
    public bool CheckIsHaveSystemMails()
    {
        Manager<EventDispatcher>.Instance.DispatchEvent(new RefreshMailboxVisible());
        CheckIsHaveNoReadSystemMails();
        return _mails.Count > 0;
    }

    /// <summary>Whether a letter is unread or still holds a gift, which also shows on the way to the mail box.</summary>
    public bool CheckIsHaveNoReadSystemMails()
    {
        var waiting = _mails.Values.Count(letter => letter.Mail.Rewards.Count > 0 || !GetIsReadStateById(letter.Mail.MailId));
        Manager<RedPointCenter>.Instance.Set(RedPoint, waiting);
        return waiting > 0;
    }

    /// <summary>The letter that opens by itself now, if any; the last one of the list comes first.</summary>
    public Mail? FindToPop() => Manager<ClientMgr>.Instance.MainMaxLevel <= LastQuietLevel ? null : _mails.Values
        .Where(mail => mail.Mail.MailType == Mail.Types.MailType.Announcement || (mail.Mail.IsPop && !GetIsReadStateById(mail.Mail.MailId)))
        .MaxBy(static mail => mail.Order)?.Mail;

    private Dictionary<string, bool> ReadStates => _readStates ??= ReadReadStates();

    private static Dictionary<string, bool> ReadReadStates()
    {
        try
        {
            return JsonSerializer.Deserialize<Dictionary<string, bool>>(Preferences.GetString(ReadStateKey, "{}")) ?? [];
        }
        catch (JsonException)
        {
            return [];
        }
    }

    private void OnList(SListMail answer)
    {
        IsOffline = false;
        _mails.Clear();
        foreach (var mail in answer.Mails)
            _mails.TryAdd(mail.MailId, new SystemMail(mail, _mails.Count));
        DebugUtil.Log("OnResponseMailList success , mails count : {0}", _mails.Count);
        Manager<EventDispatcher>.Instance.DispatchEvent(new RefreshSystemMailEvent());
        CheckIsHaveSystemMails();
        foreach (var id in _claims.Ids)
            ClaimMail(id);
    }

    private void End(string id, bool isOurs)
    {
        _underway.Remove(id, out var waiting);
        var claimed = _claims.Take(id);
        if (isOurs && claimed is not null)
            Pay(Mail.Parser.ParseJson(claimed));
        _mails.Remove(id);
        Manager<EventDispatcher>.Instance.DispatchEvent(new ClaimedSystemMailRewardEvent(id));
        CheckIsHaveSystemMails();
        waiting?.Invoke(isOurs);
    }

    private static void Pay(Mail mail)
    {
        foreach (var reward in mail.Rewards)
            CommonUtils.AddRewardById(ParseRewardId(reward.RewardType), (int)reward.RewardValue, new ItemChangeReasonArgs(ItemChangeReason.Mail, mail.MailInfo?.Title ?? ""));
    }
}
