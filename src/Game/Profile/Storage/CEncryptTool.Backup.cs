using System.Security.Cryptography;
using System.Text;

namespace Linxi.Game;

// Triple DES, for backups: the key is a setting of the edition, and what older games have sent must stay readable.
public static partial class CEncryptTool
{
    static string desKey = "";

    /// <returns>False when the key is unsuitable: not 16 or 24 bytes long, or a weak one. It then needs hashing.</returns>
    public static bool SetupDes(string key)
    {
        desKey = key;
        byte[] bytes = Encoding.UTF8.GetBytes(key);
        return bytes.Length is 16 or 24 && !TripleDES.IsWeakKey(bytes);
    }

    /// <param name="useHashing">Whether to use a hash of the key, so that any text can be one.</param>
    public static string DESEncrypt(string toEncrypt, bool useHashing)
    {
        using var cipher = Cipher(useHashing);
        return Convert.ToBase64String(cipher.EncryptEcb(Encoding.UTF8.GetBytes(toEncrypt), PaddingMode.PKCS7));
    }

    /// <returns>Null for a text that was not encrypted with this key.</returns>
    public static string? DESDecrypt(string cipherString, bool useHashing)
    {
        try
        {
            using var cipher = Cipher(useHashing);
            return Encoding.UTF8.GetString(cipher.DecryptEcb(Convert.FromBase64String(cipherString), PaddingMode.PKCS7));
        }
        catch (Exception error) when (error is FormatException or CryptographicException)
        {
            return null;
        }
    }

    static TripleDES Cipher(bool useHashing)
    {
        byte[] key = Encoding.UTF8.GetBytes(desKey);
        if (useHashing) key = MD5.HashData(key);

        // Not every system accepts a 16-byte key, so its first 8 bytes are repeated as the last third.
        var cipher = TripleDES.Create();
        cipher.Key = key.Length == 16 ? [.. key, .. key[..8]] : key;
        return cipher;
    }
}
