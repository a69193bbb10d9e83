/*
 * Shows one language as a cell of the ChooseLanguageController window. The window calls SetData
 * once after adding it, then SetState whenever the mark moves; a tap goes back to the window,
 * which decides what is marked.
 */
using Quillo.Engine.Animation;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Data.Languages;
using Quillo.Game.Sounds;

namespace Quillo.Game.Start.Languages;

/// <summary>A language that greets the player.</summary>
public sealed class LanguageItemController : Behaviour
{
    private ChooseLanguageController _parent = null!;

    public Language ItemData { get; private set; } = null!;

    /// <summary>
    /// Must come before any tap, as it sets the parent, and only once per cell: each call would add
    /// another click handler.
    /// </summary>
    public void SetData(ChooseLanguageController parent, Language language)
    {
        _parent = parent;
        ItemData = language;
        Object.Find("Text")!.Get<Label>()!.Text = language.DisStr;
        // The bubble holds one child per language, named by its key; only the matching one stays
        // visible, and the Tail is left alone.
        foreach (var word in Object.Find("Bubble")!.Children.Where(static child => child.Name != "Tail"))
            word.SetActive(word.Name == language.LKey);
        Object.Get<Button>()!.Clicked += OnClickRootButton;
    }

    /// <summary>Marks the chosen one, which says its word.</summary>
    public void SetState(bool isChosen)
    {
        Object.Find("Image")!.SetActive(isChosen);
        if (isChosen)
            Object.Find("Bubble")!.Get<Animator>()!.Play("speak");
    }

    private void OnClickRootButton()
    {
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.button_s);
        _parent.ClickLanguageButton(this);
    }
}
