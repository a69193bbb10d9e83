/*
 * Opens the letter that MailModel offers, if there is one, and marks it as read only after the
 * window did open, so a letter that can't be shown stays unread.
 */
using Quillo.Game.UI.Sequence;

namespace Quillo.Game.Social.Letters;

/// <summary>A letter that opens by itself, once.</summary>
public sealed class CheckMail : PopMethod
{
    public override long NewSince => Unheard;

    public override PopAnswer TryOpen(Action onCloseOver)
    {
        var letters = Manager<MailModel>.Instance;
        if (letters.FindToPop() is not { } letter)
            return false;
        if (!MailController.Open(letter, onCloseOver))
            return "can't be shown";
        letters.SetIsReadStateById(letter.MailId, true);
        return true;
    }
}
