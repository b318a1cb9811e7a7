/*
 * Raises the exceptions for a disposed manager and for a load path without an asset bundle.
 */
using System.Diagnostics.CodeAnalysis;

namespace Game;

static class Throw
{
    public static void IfDisposed(bool isDisposed)
    {
        if (isDisposed) throw new ObjectDisposedException(null, "すでにDispose済みです。");
    }

    [DoesNotReturn]
    public static void NullAsset(string loadPath) =>
        throw new NullAssetException(loadPath, "存在しないアセットバンドルが指定されました。" + loadPath);
}
