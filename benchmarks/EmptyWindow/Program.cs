/*
 * Runs PictureWindow if the sole argument is "pictures", otherwise BareWindow.
 */
using Microsoft.Xna.Framework;
using Quillo.EmptyWindow;

using Game window = args is ["pictures"] ? new PictureWindow() : new BareWindow();
window.Run();
