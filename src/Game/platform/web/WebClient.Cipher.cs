using System.Security.Cryptography;
using System.Text;

namespace SlimeFarm;

// The cipher that the server speaks. It is old and proves nothing about the sender: it does not replace a secure connection.
public sealed partial class WebClient
{
    const int KeyLength = 16;

    public static string ENCRYPT_KEY => PlatformSettings.GetKey("SLIMEFARM_CIPHER_KEY");

    public static string ENCRYPT_IV => PlatformSettings.GetKey("SLIMEFARM_CIPHER_IV");

    public static bool ValidateEncryptionKey(string? key) =>
        key?.Length == KeyLength && Ascii.IsValid(key) && !TripleDES.IsWeakKey(Encoding.UTF8.GetBytes(key));

    /// <summary>Base64; null when the key or the vector will not do.</summary>
    public static string? Encrypt(string? source, string? key) =>
        WithCipher(source, key, (cipher, vector) => Convert.ToBase64String(cipher.EncryptCbc(Encoding.UTF8.GetBytes(source!), vector)));

    public static string? Decrypt(string? encodedText, string? key) => WithCipher(encodedText, key, (cipher, vector) =>
        Encoding.UTF8.GetString(cipher.DecryptCbc(Convert.FromBase64String(encodedText!), vector)));

    static string? WithCipher(string? text, string? key, Func<TripleDES, byte[], string> work)
    {
        if (string.IsNullOrEmpty(text))
            return "";
        if (!ValidateEncryptionKey(key))
            return null;
        try
        {
            using var cipher = TripleDES.Create();
            cipher.Key = Encoding.UTF8.GetBytes(key + key![..(KeyLength / 2)]); // the first of two keys is also the third
            return work(cipher, Encoding.UTF8.GetBytes(ENCRYPT_IV));
        }
        catch (Exception e) when (e is CryptographicException or FormatException or ArgumentException)
        {
            return null;
        }
    }
}
