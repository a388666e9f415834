/*
 * Packs small folders into bundle files and checks where a resource or scene is then taken from.
 * The fixture writes the same two input files each time, so two bundles differ only in path and
 * text. Lookups then pass through the current bundle, the mounted bundles or the built-in folder,
 * and unloading must take a bundle out of that search.
 */
#include "engine/files/Bundles.h"

#include "engine/core/Log.h"
#include "engine/files/Archive.h"
#include "tests/TestFolder.h"

namespace sprout {

struct BundlesTest : testing::Test {
  TestFolder folder;
  std::shared_ptr<Bundle> Make(const std::string& name, const std::string& text) {
    folder.Put("data/in/Assets/Resources/Texts/Hello.txt", text);
    folder.Put("data/in/Scenes/Level1.json", "{}");
    EXPECT_TRUE(Pack(folder / "data/in", folder / "data/" + name));
    return Bundle::Open(folder / "data/" + name).ValueOr(nullptr);
  }
};

TEST_F(BundlesTest, ResourcesComeFromTheCurrentBundleThenFromTheBuiltInFolder) {
  folder.Put("builtin/texts/hello.txt", "built in");
  folder.Put("builtin/texts/other.txt", "other");
  auto bundle = Make("a.bundle", "bundled");
  ASSERT_TRUE(bundle);
  Asset<TextFile> builtIn = Load<TextFile>("texts/hello");
  Bundle::SetCurrent(bundle);
  // A file is also found by a name with another extension and in capital letters.
  Asset<TextFile> bundled = Load<TextFile>("texts/HELLO.json");
  EXPECT_EQ(builtIn->text, "built in");
  EXPECT_EQ(bundled->text, "bundled");
  EXPECT_EQ(bundled->name, "Hello");
  // Two spellings of one name must share one loaded object, so the addresses are compared and not
  // the texts.
  EXPECT_EQ(Load<TextFile>("Texts/Hello.txt").get(), bundled.get());
  EXPECT_EQ(Load<TextFile>("texts/other")->text, "other");
  EXPECT_EQ(TryLoad<TextFile>("texts/none"), nullptr);

  bundle->Unload();
  EXPECT_EQ(bundled, nullptr);
  EXPECT_EQ(bundle->Load(KindOf<TextFile>(), "texts/hello"), nullptr);
  // The built-in asset was loaded before the bundle became current, and unloading must leave that
  // same object in use.
  EXPECT_EQ(Load<TextFile>("texts/hello").get(), builtIn.get());
}

TEST_F(BundlesTest, AScenesFileComesFromTheBundleMountedLast) {
  auto first = Make("a.bundle", ""), second = Make("b.bundle", "");
  EXPECT_EQ(first->SceneNames(), std::vector<std::string>{"Level1"});
  Bundle::Mount(first);
  Bundle::Mount(second);
  EXPECT_EQ(Bundle::WithScene("Level1"), second);
  // Mounting a bundle again moves it to the last place, so it wins over the second one.
  Bundle::Mount(first);
  EXPECT_EQ(Bundle::WithScene("Level1"), first);
  Bundle::Unmount(first->Path());
  second->Unload();
  EXPECT_EQ(Bundle::WithScene("Level1"), nullptr);
}

}  // namespace sprout
