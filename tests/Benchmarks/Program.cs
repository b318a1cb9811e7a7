if (args is ["server"]) await Benchmarks.ServerLoad.Run();
else BenchmarkDotNet.Running.BenchmarkSwitcher.FromAssembly(typeof(Benchmarks.TweenBenchmarks).Assembly).Run(args);
