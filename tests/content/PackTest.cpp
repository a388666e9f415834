/*
 * Runs the pack program on small Lua scripts and checks its exit status, its log and the files
 * under out/assets. Build writes the script to content/all.lua and starts the program through a
 * shell in the test folder; the test then looks at what has been left behind. The output, the
 * cache and the script stay in place between two calls of Build in one test. A second call
 * therefore shows what is reused, made again or deleted.
 */
#include <gtest/gtest.h>

#include "engine/draw/Picture.h"
#include "tests/TestFolder.h"

namespace {
namespace fs = std::filesystem;

// A small project in a folder of its own, and the pack program from the build.
class PackTest : public testing::Test {
 protected:
  // Runs the pack program, after the shell commands in `before`. Returns its exit code and its output.
  std::pair<int, std::string> Build(const std::string& script, const std::string& before = "true") {
    folder.Put("content/all.lua", script);
    // The cache path is relative and thus lies in the test folder, so results from other tests or
    // from the user's own cache cannot be picked up. `before` runs in the same shell, which lets
    // its exports, traps and limits reach the program. If it fails, the program is not started.
    const std::string command = "cd " + (folder / "") + " && " + before + " && XDG_CACHE_HOME=cache " +
                                tool.string() + " out npm > log 2>&1";
    // This is the status as std::system gives it. On Linux an exit code of 1 arrives as 256, so
    // compare it only with 0.
    int code = std::system(command.c_str());
    return {code, folder.Get("log")};
  }

  sprout::TestFolder folder;
  // The link leads to the running test program, so pack must lie in the same folder, whatever the
  // working directory is.
  fs::path tool = fs::read_symlink("/proc/self/exe").parent_path() / "pack";
};

std::string Drawing(const std::string& colour) {
  return "make('picture', 'dot.png', [[<svg xmlns='http://www.w3.org/2000/svg' width='4' height='4'>"
         "<rect width='4' height='4' fill='" +
         colour + "'/></svg>]], 'slice=1,1,1,1')\n";
}

TEST_F(PackTest, MakesOnlyChangedFilesAndDeletesUnusedOnes) {
  const std::string text = "make('text', 'deep/a.txt', 'A')\n";
  const std::string command = "make('command', 'b.txt', 'printf B > \"$out\"')\n";
  auto [code, said] = Build(text + command + Drawing("red"));
  ASSERT_EQ(code, 0) << said;
  EXPECT_EQ(folder.Get("out/assets/deep/a.txt") + folder.Get("out/assets/b.txt"), "AB");
  std::string red = folder.Get("out/assets/dot.png");
  // A text chunk of a PNG holds a keyword, a zero byte and the text. The zero byte is added as a
  // string of its own because a plain literal would end there.
  EXPECT_NE(red.find("sprout" + std::string(1, '\0') + "slice=1,1,1,1"), std::string::npos);

  EXPECT_NE(Build(text + command + Drawing("red")).second.find("0 of 3"), std::string::npos);
  fs::remove(folder / "out/assets/b.txt");
  // The script no longer names a.txt, which leaves two files. One is missing and the other has a
  // new colour, so both are made.
  EXPECT_NE(Build(command + Drawing("blue")).second.find("2 of 2"), std::string::npos);
  EXPECT_NE(folder.Get("out/assets/dot.png"), red);
  EXPECT_TRUE(fs::exists(folder / "out/assets/b.txt"));
  EXPECT_FALSE(fs::exists(folder / "out/assets/deep/a.txt"));
}

// Pictures with few colours are stored in another PNG format than those with many. Both must keep their
// colours.
TEST_F(PackTest, TheEngineReadsColoursOpacityAndBorders) {
  const std::string top = "<rect width='40' height='20' fill='#804020' opacity='.5'/>";
  const std::string many =
      "<linearGradient id='g'><stop stop-color='red'/><stop offset='1' stop-color='blue'/></linearGradient>"
      "<rect y='20' width='400' height='20' fill='url(#g)'/>";
  // The empty string leaves one flat colour, and the gradient adds many.
  for (const std::string& more : {std::string(), many}) {
    auto [code, said] =
        Build("make('picture', 'a.png', [[<svg xmlns='http://www.w3.org/2000/svg' width='400' height='40'>" +
              top + more + "</svg>]], 'slice=1,2,3,4 scale=2', 2)");
    ASSERT_EQ(code, 0) << said;
    auto picture = sprout::Picture::Decode(folder.Get("out/assets/a.png"));
    ASSERT_TRUE(picture);
    EXPECT_EQ((*picture)->designSize(), (sprout::Vec2{400, 40}));
    // At scale 2 the borders 1,2,3,4 become 2,4,6,8. Rim takes them in another order: first,
    // fourth, third, second.
    EXPECT_EQ((*picture)->rim, (sprout::Rim{2, 8, 6, 4}));
    // Rows count from the bottom. The picture is 80 pixels high, so row 70 lies in the upper
    // rectangle and row 10 in the gradient. Colours are stored multiplied by their opacity: red
    // 0x80 is 128, and half of it is 64.
    sprout::Pixel pixel = (*picture)->At(10, 70);
    EXPECT_NEAR(pixel.a, 128, 1);
    EXPECT_NEAR(pixel.r, 64, 1);
    EXPECT_NEAR(pixel.g, 32, 1);
    EXPECT_EQ((*picture)->At(790, 70), sprout::Pixel{});
    EXPECT_EQ((*picture)->At(790, 10).a, more.empty() ? 0 : 255);
  }
}

TEST_F(PackTest, AnotherWorkingCopyReusesMadeFiles) {
  // A second run of this command in the same folder would fail at mkdir. Only the output is
  // deleted below, so the file can come back from the cache.
  const std::string once = "make('command', 'b.txt', 'mkdir once && printf B > \"$out\"')";
  ASSERT_EQ(Build(once).first, 0);
  fs::remove_all(folder / "out");
  auto [code, said] = Build(once);
  EXPECT_EQ(code, 0) << said;
  EXPECT_EQ(folder.Get("out/assets/b.txt"), "B");
}

// ffmpeg reports success even if the file that it has written is incomplete.
TEST_F(PackTest, IncompleteFilesAreReportedAndMadeAgain) {
  // Ten thousand squares with colours taken from digests compress badly, which keeps the picture
  // and the texts far above the limit of a few kilobytes. Ignoring XFSZ matters: a write beyond
  // the limit then returns an error instead of killing the writing process.
  const std::string script = R"(
    local noise = ""
    for i = 0, 9999 do noise = noise .. ("<rect x='%d' y='%d' width='1' height='1' fill='#%s'/>"):format(
      i % 100, i // 100, digest(tostring(i)):sub(1, 6)) end
    make("picture", "a.png", "<svg xmlns='http://www.w3.org/2000/svg' width='100' height='100'>" .. noise .. "</svg>")
    make("text", "a.txt", noise)
    zip("a.zip", { noise = noise })
    local encode = "ffmpeg -v error -y -f lavfi -i "
    make("command", "a.ogg", encode .. "sine=d=9 -c:a libopus -f ogg $out")
    make("command", "a.mp4", encode .. "testsrc=d=2 $out"))";
  auto [code, said] = Build(script, "trap '' XFSZ; ulimit -f 8");
  EXPECT_NE(code, 0);
  EXPECT_NE(said.find("5 of 5 files"), std::string::npos) << said;
  for (const char* name : {"a.png", "a.txt", "a.zip", "a.ogg", "a.mp4"})
    EXPECT_FALSE(fs::exists(folder / "out/assets/" + name)) << name;
  // Without the limit all five must be made anew, which shows that no cut-off file was kept as a
  // finished one.
  const auto again = Build(script);
  EXPECT_EQ(again.first, 0) << again.second;
  EXPECT_NE(again.second.find("5 of 5 files"), std::string::npos) << again.second;
}

TEST_F(PackTest, AnEmptyFileCountsAsMissing) {
  const std::string script = "make('command', 'b.txt', 'printf B > \"$out\"')";
  // The order matters. The first round makes the file, the second empties only the output, and the
  // third empties the cached files too, so that the command has to run again.
  for (const char* spoil :
       {"true", "truncate -s 0 out/assets/b.txt", "truncate -s 0 out/assets/b.txt $(find cache -type f)"}) {
    auto [code, said] = Build(script, spoil);
    EXPECT_EQ(code, 0) << said;
    EXPECT_EQ(folder.Get("out/assets/b.txt"), "B") << spoil;
  }
}

TEST_F(PackTest, ProgramsSeeTheSameLanguageAndTimeZoneEverywhere) {
  const std::string script = "make('command', 'b.txt', 'printf \"$LC_ALL $TZ\" > \"$out\"')";
  ASSERT_EQ(Build(script, "export LC_ALL=de_DE.UTF-8 TZ=Asia/Tokyo").first, 0);
  EXPECT_EQ(folder.Get("out/assets/b.txt"), "C.UTF-8 UTC");
}

TEST_F(PackTest, AnErrorIsReportedKeepsTheOldFileAndIsRetried) {
  ASSERT_EQ(Build(Drawing("red")).first, 0);
  std::string red = folder.Get("out/assets/dot.png");
  const std::string broken = "make('picture', 'dot.png', '<svg')\nmake('text', 'a.txt', 'A')";
  // The second round shows that a failure is not remembered as finished work. The text after the
  // broken picture must still be made.
  for (int time = 0; time < 2; time++) {
    auto [code, said] = Build(broken);
    EXPECT_NE(code, 0);
    EXPECT_NE(said.find("dot.png"), std::string::npos) << said;
  }
  EXPECT_EQ(folder.Get("out/assets/dot.png"), red);
  EXPECT_EQ(folder.Get("out/assets/a.txt"), "A");

  auto [code, said] = Build("local a = nil\nprint(a.b)");
  EXPECT_NE(code, 0);
  EXPECT_NE(said.find("content/all.lua:2"), std::string::npos) << said;
  EXPECT_NE(Build("make('text', 'a', '1') make('text', 'a', '2')").first, 0);
}

TEST_F(PackTest, ACostlyTextIsComputedOnlyForANewKey) {
  auto script = [](const std::string& text, const std::string& key) {
    return "copy('a.txt', make('text', '.txt', function() return '" + text + "' end, '" + key + "'))";
  };
  // The second case offers the text B under the known key 1, so the old A stays. Key 2 is new and
  // brings C.
  for (auto [text, key, expected] : {std::array{"A", "1", "A"}, {"B", "1", "A"}, {"C", "2", "C"}}) {
    auto [code, said] = Build(script(text, key));
    ASSERT_EQ(code, 0) << said;
    EXPECT_EQ(folder.Get("out/assets/a.txt"), expected);
  }
}

}  // namespace
