/*
 * Holds one scene object made from a banner or box template, and the one clip it plays for as long
 * as it lives. It starts hidden. When the template yields no object, the methods do nothing.
 */
using System.Numerics;
using Quillo.Engine;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game;
using Quillo.Game.Ads;
using Quillo.Game.UI.Windows;

namespace Quillo.Services.Ads;

/// <summary>An ad that stands beside the game: a line at the lower edge, or a small screen with a silent clip.</summary>
internal sealed class StreetView
{
    private readonly SceneObject? _view;
    private readonly string _film;

    public StreetView(bool isBanner, string film)
    {
        _film = film;
        _view = Stage.Current.Templates.Make(isBanner ? "UI/Kit/Films/FilmBanner" : "UI/Kit/Films/FilmBox", Manager<UIManager>.Instance.Root.Root);
        _view?.SetActive(false);
    }

    public void Show(bool isShown)
    {
        _view?.SetActive(isShown);
        if (!isShown)
            return;
        // Play is called again each time the view is shown.
        _view?.GetInTree<FilmScreen>()?.Play(_film, isMuted: true);
        // Only a template with a label gets a line: a clip named tea shows &key.Film_tea_line.
        if (_view?.GetInTree<Label>() is { } line)
            line.Text = $"&key.Film_{_film}_line";
    }

    public void Move(Vector2 place)
    {
        if (_view is not null)
            _view.Transform.AnchoredPosition = place;
    }

    public void SetWidth(float width)
    {
        // Only the width changes; the height stays as the template has it.
        if (_view is not null)
            _view.Transform.Size = _view.Transform.Size with { X = width };
    }
}
