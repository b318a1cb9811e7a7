using System.Globalization;

namespace Game;

enum AssetPhase { Download, SceneLoad, AssetBundleAndRawAssetLoad, AssetLoad, OnScene, OnAsset, OnRawAsset }

/// <summary>How long the phases of a queued batch took, for one line in the log.</summary>
sealed class AssetTimer
{
    readonly double[] seconds = new double[7];

    public void Measure(AssetPhase phase, double since) => seconds[(int)phase] = Time.RealNow - since;

    public void Log() => Engine.Log.Info("アセットのロードにかかった時間. " + string.Join(", ",
        Enum.GetValues<AssetPhase>().Select(phase => string.Create(CultureInfo.InvariantCulture, $"{phase}:{seconds[(int)phase]:f3}s"))));
}
