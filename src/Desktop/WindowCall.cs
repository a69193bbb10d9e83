using System.IO.Pipes;
using System.Security.Cryptography;
using System.Text;

namespace Quillo.Desktop;

/// <summary>Lets a game that finds its data folder taken call the window of the one that has it.</summary>
internal static class WindowCall
{
    private const byte Heard = 1;

    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(2);

    /// <summary>Answers calls until the program ends.</summary>
    /// <param name="folder">The data folder of this game.</param>
    /// <param name="bringToFront">Called on another thread than the game's.</param>
    public static async Task AnswerAsync(string folder, Action bringToFront, CancellationToken end)
    {
        try
        {
            while (true)
            {
                using var pipe = new NamedPipeServerStream(PipeOf(folder), PipeDirection.Out, 1, PipeTransmissionMode.Byte, PipeOptions.Asynchronous | PipeOptions.CurrentUserOnly);
                await pipe.WaitForConnectionAsync(end).ConfigureAwait(false);
                bringToFront();
                await AnswerAsync(pipe).ConfigureAwait(false);
            }
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or OperationCanceledException)
        {
            // Who calls gets no answer, and says so.
        }
    }

    /// <summary>Whether the other game has come to the front. One that hangs does not answer.</summary>
    public static async Task<bool> MakeAsync(string folder)
    {
        try
        {
            using var patience = new CancellationTokenSource(Patience);
            using var pipe = new NamedPipeClientStream(".", PipeOf(folder), PipeDirection.In, PipeOptions.Asynchronous | PipeOptions.CurrentUserOnly);
            await pipe.ConnectAsync(patience.Token).ConfigureAwait(false);
            var answer = new byte[1];
            return await pipe.ReadAsync(answer, patience.Token).ConfigureAwait(false) == 1 && answer[0] == Heard;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or OperationCanceledException)
        {
            return false;
        }
    }

    private static async Task AnswerAsync(NamedPipeServerStream pipe)
    {
        try
        {
            await pipe.WriteAsync(new[] { Heard }).ConfigureAwait(false);
        }
        catch (IOException)
        {
            // The caller is gone already.
        }
    }

    /// <summary>Short, since some systems allow few letters for it.</summary>
    private static string PipeOf(string folder) =>
        "quillo-" + Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(Path.GetFullPath(folder))).AsSpan(0, 8));
}
