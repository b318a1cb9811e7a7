namespace Robot.Journeys;

/// <summary>Shows that the download is fetched once, mends itself and holds what the game asks for; fails if not.</summary>
sealed class Assets : Journey
{
    const string Picture = "Tutorial/tutorial_image_1501_png";

    public override Journey? AfterRestart => new Rest();

    static IFiles Files => Platform.Files;

    /// <summary>The line breaks in the middle of the first download, and the player gives up.</summary>
    public override void Run(Driver driver, Arguments arguments)
    {
        var line = AssetLine.Take(driver, breaksAfter: 1500);
        foreach (var policy in (string[])["UserPolicyVersion", "PrivacyPolicyVersion"]) UtilPreferences.Instance.SetInt(policy, 99);
        PlayElsewhere();
        driver.Start("Title");
        var player = new Player(driver, arguments);
        player.Press("tapStartButton", "ダウンロード");
        player.Press("ダウンロード", "リトライ");
        Console.WriteLine($"The line broke after {line.Fetched.Count} files.");
    }

    static string PathOf(CatalogItem item) => $"{PathDefine.AssetDataPath}/{item.FileName}";

    static CatalogItem[] Items(Driver driver) =>
        driver.Finish(AssetManager.GetAssetManager().GetAllCatalogItemsAsync(includeDownloadedFile: true, CancellationToken.None));

    /// <summary>Goes on where the download stopped, then opens everything and damages two files.</summary>
    sealed class Rest : Journey
    {
        public override Journey? AfterRestart => new Repair();

        public override void Run(Driver driver, Arguments arguments)
        {
            var line = AssetLine.Take(driver);
            string[] stored = [.. Files.List(PathDefine.AssetDataPath).Select(path => Path.GetFileName(path))];
            PlayElsewhere();
            driver.Start("Title");
            var player = new Player(driver, arguments);
            player.Press("tapStartButton", "ダウンロード");
            player.Press("ダウンロード", "inputField");
            player.Press("okButton", "puzzleButton");
            var items = Items(driver);
            line.Expect("After a broken download", items.Select(item => item.FileName).Except(stored));

            OpenEverything(driver, items);
            BuildFigures(driver, items);

            var picture = items.Single(item => item.LoadPath == Picture);
            Files.Write(PathOf(picture), Files.Read(PathOf(picture)).AsSpan()[..^100]);
            var master = items.Single(item => item.LoadPath == AssetDefine.MASTER_LOAD_PATH);
            var bytes = Files.Read(PathOf(master));
            bytes[bytes.Length / 2] ^= 1;
            Files.Write(PathOf(master), bytes);
        }

        static void OpenEverything(Driver driver, CatalogItem[] items)
        {
            List<string> faults = [];
            foreach (var batch in items.Where(item => item.IsAssetBundle).Chunk(100))
            {
                var loads = batch.Select(item => (item.LoadPath, Load: Open(item))).ToArray();
                foreach (var (path, load) in loads)
                {
                    try
                    {
                        if (!driver.Finish(load)) faults.Add($"{path} is of another type");
                    }
                    catch (Exception fault)
                    {
                        faults.Add($"{path}: {fault.Message}");
                    }
                }
                foreach (var item in batch) AssetManager.GetAssetManager().Unload(item.LoadPath);
            }
            if (faults.Count > 0) throw new InvalidOperationException($"{faults.Count} items do not open:\n{string.Join('\n', faults.Take(50))}");
            Console.WriteLine($"All {items.Length} items open as what the game asks for.");
        }

        static Task<bool> Open(CatalogItem item) => Path.GetExtension(item.AssetPath) switch
        {
            ".png" or ".jpg" => Is<Sprite>(item),
            ".ogg" or ".wav" => Is<AudioClip>(item),
            ".txt" or ".json" => Is<TextFile>(item),
            ".mat" => Is<Material>(item),
            ".prefab" when item.LoadPath.Contains("/Cloud/") => Is<Template<CourseMapCloudPerformer>>(item),
            ".prefab" or ".controller" => Is<Template<Node>>(item),
            ".anim" => Is<Clip>(item),
            ".asset" when item.LoadPath.StartsWith("Puzzle/") => Is<FieldInfo>(item),
            ".asset" when item.LoadPath.StartsWith("Stories/") => Is<TalkData>(item),
            ".asset" when item.LoadPath.EndsWith("SkeletonData_asset") => Is<FigureData>(item),
            _ => Is<object>(item),
        };

        static async Task<bool> Is<T>(CatalogItem item) where T : class => await AssetDataLoad.LoadModelData<T>(item.LoadPath) is not null;

        static void BuildFigures(Driver driver, CatalogItem[] items)
        {
            var count = 0;
            foreach (var item in items)
            {
                if (item.LoadPath.Split('/') is not ["Characters", var character, var model, "Skin", var skin, "skin_png"]) continue;
                SkeletonDataBase figure = model == "ModelsType1"
                    ? new SkeletonDataType1(int.Parse(character), long.Parse(skin))
                    : new SkeletonDataType2(int.Parse(character), long.Parse(skin));
                if (driver.Finish(figure.CreateSkeletonDataAsset()).Names.Count == 0) throw new InvalidOperationException($"{item.LoadPath} does not move.");
                count++;
            }
            Console.WriteLine($"{count} skins build a figure.");
        }
    }

    /// <summary>The master file is mended at the start, the picture when it is needed.</summary>
    sealed class Repair : Journey
    {
        public override Journey? AfterRestart => new Renewal();

        public override void Run(Driver driver, Arguments arguments)
        {
            var line = AssetLine.Take(driver);
            driver.Start("Splash");
            driver.Until(() => driver.Shows("puzzleButton"), atMost: 60);
            var items = Items(driver);
            line.Expect("A damaged master file", items.Where(item => item.LoadPath == AssetDefine.MASTER_LOAD_PATH).Select(item => item.FileName));

            var picture = items.Single(item => item.LoadPath == Picture);
            if (driver.Finish(AssetDataLoad.LoadModelData<Sprite>(Picture)) is null) throw new InvalidOperationException("The damaged picture stays away.");
            line.Expect("A damaged picture", [picture.FileName]);
            GoBack(picture);
        }

        /// <summary>Leaves the player with the version before, in which this picture was another one.</summary>
        static void GoBack(CatalogItem picture)
        {
            var catalog = Catalog.FromJson(Files.Read(PathDefine.RuntimeConstEncryptedCatalogFileNamePath));
            catalog.Version = "1";
            catalog.Items.Single(item => item.LoadPath == picture.LoadPath).FileName = "earlier";
            Files.Write(PathDefine.RuntimeConstEncryptedCatalogFileNamePath, catalog.ToJson());
            Files.Move(PathOf(picture), $"{PathDefine.AssetDataPath}/earlier");
        }
    }

    /// <summary>Of a new version only the catalog and what has changed are fetched.</summary>
    sealed class Renewal : Journey
    {
        public override Journey? AfterRestart => new Cleanup();

        public override void Run(Driver driver, Arguments arguments)
        {
            var line = AssetLine.Take(driver);
            driver.Start("Splash");
            var player = new Player(driver, arguments);
            driver.Until(() => driver.Shows("puzzleButton") || driver.Shows("ダウンロード"), atMost: 60);
            if (driver.Shows("ダウンロード")) player.Press("ダウンロード", "puzzleButton");
            var changed = Items(driver).Single(item => item.LoadPath == Picture);
            line.Expect("One changed picture", [Path.GetFileName(PathDefine.RuntimeConstEncryptedCatalogFileNamePath), changed.FileName]);
        }
    }

    /// <summary>The next start fetches nothing and has thrown away what no version needs.</summary>
    sealed class Cleanup : Journey
    {
        public override void Run(Driver driver, Arguments arguments)
        {
            var line = AssetLine.Take(driver);
            driver.Start("Splash");
            driver.Until(() => driver.Shows("puzzleButton"), atMost: 60);
            line.Expect("Another start", []);
            if (Files.Exists($"{PathDefine.AssetDataPath}/earlier")) throw new InvalidOperationException("The picture of the earlier version is still there.");
        }
    }
}
