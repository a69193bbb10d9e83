using Quillo.EmptyWindow;

using var window = new BareWindow();
window.Run();
