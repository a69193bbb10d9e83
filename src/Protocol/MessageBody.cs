/*
 * Turns a message into the bytes that travel, and back. Pack serialises, compresses and enciphers;
 * Unpack undoes these steps in reverse order and needs the same secret. The bytes do not tell
 * whether they are compressed, so IsGzip has to reach the receiver beside them.
 */
using System.IO.Compression;
using Google.Protobuf;

namespace Quillo.Protocol;

/// <summary>A message as it travels: serialised, compressed when that pays, and enciphered.</summary>
public readonly record struct MessageBody(byte[] Bytes, bool IsGzip)
{
    private const int LargestPlainSize = 1024;

    /// <summary>What unpacks to more than this was made to do harm.</summary>
    private const int LargestSize = 32 << 20;

    public static MessageBody Pack(IMessage message, ReadOnlySpan<byte> secret, bool mayCompress)
    {
        var bytes = message.ToByteArray();
        // 1024 serialised bytes stay plain, 1025 are compressed if mayCompress is set.
        var isGzip = mayCompress && bytes.Length > LargestPlainSize;
        // Compression comes first, because enciphered bytes have no repetitions left to shrink.
        return new MessageBody(RC4.Encrypt(secret, isGzip ? Compress(bytes) : bytes), isGzip);
    }

    /// <exception cref="InvalidDataException">It is no such message, or was packed with another secret.</exception>
    public IMessage Unpack(MessageParser parser, ReadOnlySpan<byte> secret)
    {
        var bytes = RC4.Decrypt(secret, Bytes);
        try
        {
            return parser.ParseFrom(IsGzip && bytes.Length > 0 ? Decompress(bytes) : bytes);
        }
        catch (InvalidProtocolBufferException failure)
        {
            throw new InvalidDataException(failure.Message, failure);
        }
    }

    private static byte[] Compress(byte[] bytes)
    {
        using var packed = new MemoryStream();
        // Closing the gzip stream writes its last block and trailer, so this has to happen before
        // ToArray.
        using (var gzip = new GZipStream(packed, CompressionLevel.Fastest))
            gzip.Write(bytes);
        return packed.ToArray();
    }

    private static byte[] Decompress(byte[] bytes)
    {
        using var gzip = new GZipStream(new MemoryStream(bytes), CompressionMode.Decompress);
        using var plain = new MemoryStream();
        var buffer = new byte[81920];
        for (int count; (count = gzip.Read(buffer)) > 0;)
        {
            // Tested before the write, so that plain never grows past 33,554,432 bytes.
            if (plain.Length + count > LargestSize)
                throw new InvalidDataException("The message is too large.");
            plain.Write(buffer, 0, count);
        }

        return plain.ToArray();
    }
}
