/*
 * Builds tiny content projects with the real pack tool and examines the files and messages that
 * come out. Each test writes a Lua script, and Build runs the tool on it inside a temporary
 * folder. Results are read from out/assets and complaints from the log through Said. Sound and
 * film are measured with ffmpeg and ffprobe, which must be installed.
 */
#include <gtest/gtest.h>

#include <fmt/format.h>

#include <cmath>
#include <numeric>
#include <span>
#include <sstream>

#include "engine/sound/Clip.h"
#include "tests/TestFolder.h"

namespace {
namespace fs = std::filesystem;

// A small project in a temporary folder, with a copy of the real scripts that all content shares.
class KitTest : public testing::Test {
 protected:
  KitTest() {
    for (const char* name : {"all.lua", "kit", "mascot", "characters.csv", "strokes.csv"}) {
      fs::create_directories(folder / "content");
      fs::copy(sources / name, folder / "content/" + name, fs::copy_options::recursive);
    }
  }

  // The parentheses send the output of the whole command to the log. Each run overwrites it, so
  // Said has to be read before the next one.
  bool Run(const std::string& command) {
    return std::system(("cd " + folder / "" + " && (" + command + ") > log 2>&1").c_str()) == 0;
  }

  bool Build(const std::string& script) {
    folder.Put("content/feature/script.lua", script);
    // The cache lies in the temporary folder, so no test finds results that another one or a real
    // build left behind.
    return Run("XDG_CACHE_HOME=cache " + tool.string() + " out " +
               (sources / "../build/npm/node_modules").string());
  }

  std::string Said() const { return folder.Get("log"); }

  sprout::TestFolder folder;
  // Expects the tool beside the running test program.
  fs::path tool = fs::read_symlink("/proc/self/exe").parent_path() / "pack";
  // Made absolute because Run changes the folder. The tests must therefore start in the folder
  // that contains content.
  fs::path sources = fs::absolute("content");
};

TEST_F(KitTest, FindsThePinyinOfASentence) {
  // The tone of 一 depends on its place: yi2 before a fourth tone, yi4 before others, yi1 in
  // ordinals and sums, yi5 within a repeated verb. Digits follow the same rules, and 2 before a
  // measure word becomes liang3. Brackets in the text fix a reading.
  const std::vector<std::pair<std::string, std::string>> cases{
      {"一个不对，一起不来。", "yi2 ge4 bu2 dui4, yi4 qi3 bu4 lai2."},
      {"第一天看一看", "di4 yi1 tian1 kan4 yi5 kan4"},
      {"比一比，点一点", "bi3 yi5 bi3, dian3 yi5 dian3"},
      {"一步一步，一加一加一", "yi2 bu4 yi2 bu4, yi1 jia1 yi1 jia1 yi1"},
      {"1颗星星", "yi4 ke1 xing1 xing5"},
      {"2只猫，12个", "liang3 zhi1 mao1, shi2 er4 ge4"},
      {"1+104=105", "yi1 jia1 yi4 bai3 ling2 si4 deng3 yu2 yi4 bai3 ling2 wu3"},
      {"音乐很长，快乐长[zhang3]", "yin1 yue4 hen3 chang2, kuai4 le4 zhang3"},
      {"b 和 ǘ，zh，lǜ", "bo1 he2 yu2, zhi1, lv4"},
      {"羊圈", "yang2 juan4"},
  };
  // 圈 is usually read quan1, so this word needs an entry of its own.
  folder.Put("content/feature/readings.csv", "word,pinyin\n羊圈,yang2 juan4\n");
  std::string script;
  for (size_t i = 0; i < cases.size(); i++)
    script += fmt::format("make('text', '{}', pinyinOf '{}')\n", i, cases[i].first);
  // One build handles all cases, and each result gets its index as its name.
  ASSERT_TRUE(Build(script)) << Said();
  for (size_t i = 0; i < cases.size(); i++)
    EXPECT_EQ(folder.Get(fmt::format("out/assets/{}", i)), cases[i].second);
}

TEST_F(KitTest, ReportsAllTextsWithWrongPinyin) {
  // The five mistakes stand in one script, so finding all the complaints proves that the first
  // does not stop the build.
  EXPECT_FALSE(Build(R"(voice("a", "行") voice("b", "你好", "ni3") voice("c", "天", "tain1")
                        voice("d", "水", "shui4") voice("e", "山", "shan1 shan1"))"));
  for (const char* complaint : {"write how 行 is read", "你好 (ni3): syllables", "no syllable tain1",
                                "水 is not read shui4", "山 (shan1 shan1): syllables"})
    EXPECT_NE(Said().find(complaint), std::string::npos) << complaint << "\n" << Said();
}

TEST_F(KitTest, AWordHasOneReadingUnlessTheTextGivesAnother) {
  // Contradicts the shared table, which reads the second syllable as liang5.
  folder.Put("content/feature/readings.csv", "word,pinyin\n月亮,yue4 liang4\n");
  EXPECT_FALSE(
      Build(R"(voice("a", "一块石头。", "yi2 kuai4 shi2 tou2.") voice("b", "找一找", "zhao3 yi4 zhao3")
                        voice("c", "一块石头[tou2]。", "yi2 kuai4 shi2 tou2."))"));
  for (const char* complaint : {"月亮 is read yue4 liang5 in one table, but yue4 liang4",
                                "一块石头。 (yi2 kuai4 shi2 tou2.): 头", "找一找 (zhao3 yi4 zhao3): 一"})
    EXPECT_NE(Said().find(complaint), std::string::npos) << complaint << "\n" << Said();
  // The bracket in the third text allows tou2, so that text must not appear among the complaints.
  EXPECT_EQ(Said().find("石头[tou2]。 ("), std::string::npos) << Said();
}

TEST_F(KitTest, NumbersInAChineseSentenceAreSpokenInChinese) {
  // The assertion runs inside the script and fails the build if it does not hold. A number alone
  // does not make a text Chinese.
  ASSERT_TRUE(Build(
      R"(assert(isChinese "5-2=3。" and isChinese "有2只" and not isChinese "2" and not isChinese "I do.")
                       make("text", "said", pinyinOf "5-2=3。"))"))
      << Said();
  EXPECT_EQ(folder.Get("out/assets/said"), "wu3 jian3 er4 deng3 yu2 san1.");
}

TEST_F(KitTest, GoesThroughTablesInTheOrderOfTheirKeys) {
  // Standard Lua leaves the order of pairs open. Here the positions 1 and 2 come first and then
  // the names by alphabet, so that equal scripts give equal output.
  ASSERT_TRUE(Build(R"(
    local found = ""
    for name in pairs { e = 1, b = 1, "x", d = 1, a = 1, c = 1, "y" } do found = found .. name end
    make("text", "found", found))"))
      << Said();
  EXPECT_EQ(folder.Get("out/assets/found"), "12abcde");
}

TEST_F(KitTest, RefusesListsWithMissingFiles) {
  EXPECT_FALSE(Build("list('math/x', { { image = '~/none.png' } })"));
  EXPECT_NE(Said().find("none.png"), std::string::npos) << Said();
}

TEST_F(KitTest, UsesRecordingsAndSynthesisesTheRest) {
  const std::string recording = *sprout::ReadFile("tests/data/sounds/beep.opus");
  // The file is named after its syllables and tones. Both texts below find it although one ends
  // with an exclamation mark and the other with a full stop.
  folder.Put("content/voices/n/ni3-hao3_lan2-lan5.opus", recording);
  ASSERT_TRUE(Build(R"(voice("known", "你好，兰兰！", "ni3 hao3, lan2 lan5!") voice("new", "你好吗？")
                       copy("small", voiceFile("你好，兰兰。", "ni3 hao3, lan2 lan5.")))"))
      << Said();
  EXPECT_EQ(folder.Get("out/assets/Audios/known.ogg"), recording);
  // The space after the 1 keeps counts such as 10 from matching.
  EXPECT_NE(Said().find("texts without a recording: 1 "), std::string::npos) << Said();
  EXPECT_TRUE(sprout::Clip::Decode(folder.Get("out/assets/Audios/new.ogg")));
  auto small = sprout::Clip::Decode(folder.Get("out/assets/small"));
  ASSERT_TRUE(small);
  EXPECT_NEAR((*small)->Length(), 1.5, 0.001);
  EXPECT_LT(folder.Get("out/assets/small").size(), 10'000u);
}

// The pitch of each voiced piece of 25 ms in a sound with 16,000 samples a second, measured by
// autocorrelation.
std::vector<double> Pitches(std::span<const float> sound) {
  // A window of 400 samples lasts 25 ms. The lags run from 48 to 145 samples, which covers pitches
  // from about 110 to 333 Hz.
  constexpr int Rate = 16000, Window = 400, Shortest = Rate / 330, Longest = Rate / 110;
  auto product = [&](size_t a, size_t b) {
    return std::inner_product(&sound[a], &sound[a] + Window, &sound[b], 0.);
  };
  std::vector<double> pitches;
  // The condition leaves room for a whole window at the longest lag, so no product reads past the
  // end.
  for (size_t at = 0; at + Window + Longest < sound.size(); at += Window) {
    const double energy = product(at, at);
    // Skips pieces that are nearly silent, with a root mean square below 0.02.
    if (energy < Window * 0.0004) continue;
    // A piece whose best fit stays at or below 0.7 counts as unvoiced and gives no pitch.
    double best = 0.7;
    int period = 0;
    for (int lag = Shortest; lag <= Longest; lag++) {
      // Prefers the shorter of two periods that fit equally well, because the longer one is a multiple of it.
      const double fit =
          product(at, at + lag) / std::sqrt(energy * product(at + lag, at + lag)) - lag * 0.001;
      if (fit <= best) continue;
      best = fit;
      period = lag;
    }
    if (period) pitches.push_back(double(Rate) / period);
  }
  return pitches;
}

TEST_F(KitTest, TheSecondToneRisesBySixSemitones) {
  const std::vector<std::string> syllables{"ma",   "ba",   "yi",    "wu",   "yu",   "lai", "ren",
                                           "nian", "he",   "mao",   "tou",  "qi",   "xue", "shi",
                                           "niu",  "yang", "chang", "hong", "ping", "guo"};
  std::string script;
  for (auto& syllable : syllables) script += fmt::format("voice('{0}', '{0}', '{0}2')\n", syllable);
  ASSERT_TRUE(Build(script)) << Said();
  for (auto& syllable : syllables) {
    // The rate, the single channel and the float format are those that Pitches expects. The
    // low-pass filter removes high overtones that would disturb the measurement.
    ASSERT_TRUE(Run("ffmpeg -v error -y -i out/assets/Audios/" + syllable +
                    ".ogg -af lowpass=f=900 -ar 16000 -ac 1 -f f32le raw.f32"))
        << Said();
    const std::string bytes = folder.Get("raw.f32");
    const auto pitches =
        Pitches({reinterpret_cast<const float*>(bytes.data()), bytes.size() / sizeof(float)});
    // Also guarantees the first two elements that the next line reads.
    ASSERT_GT(pitches.size(), 4u) << syllable;
    // Twelve semitones double the frequency, so six mean a factor of about 1.41, as from 200 to
    // 283 Hz. The lower of the first two pieces is the start, because the voice may dip before it
    // rises.
    const double rise = 12 * std::log2(pitches.back() / std::min(pitches[0], pitches[1]));
    RecordProperty(syllable, fmt::format("{:.1f}", rise));
    EXPECT_GE(rise, 6) << syllable;
  }
}

TEST_F(KitTest, AFilmIsAsLongAsItsVoicesAndShowsItsThings) {
  ASSERT_TRUE(Build(R"(
    tune("Effects/pop", { { 0, 60 } })
    tune("Effects/star", { { 0, 72 } })
    local story = { music = false, host = false, backdrop = box(0, 0, 1280, 720, 0, "#0000FF"),
      { say = "好。" },
      { english = "Here comes something red.", { drawing = circle(0, 0, 60, "#FF0000"), at = { 300, 200 }, to = { 900, 200 } } } }
    film("a.mp4", story)
    copy("times", filmText(story, function(starts, seconds) return starts[2] .. " " .. seconds end)))"))
      << Said();
  double second = 0, length = 0;
  std::istringstream(folder.Get("out/assets/times")) >> second >> length;
  // The second scene has the longer sentence, so it must last over a second longer than the first.
  // Equal or fixed lengths would fail here.
  EXPECT_GT(length - second, second + 1);
  ASSERT_TRUE(Run("ffprobe -v error -show_entries format=duration -of csv=p=0 out/assets/a.mp4"));
  // The log holds nothing but the duration that ffprobe printed.
  EXPECT_NEAR(std::stod(Said()), length, 0.15);

  // The film's last frame shows the red circle at the end of its path, and nothing at the start.
  ASSERT_TRUE(Run("ffmpeg -v error -sseof -0.2 -i out/assets/a.mp4 -frames:v 1 -pix_fmt rgb24 last.rgb"))
      << Said();
  const std::string frame = folder.Get("last.rgb");
  // Each pixel has three bytes with red first, in rows of 1280 pixels, and row 200 is the height
  // of the path. The backdrop is pure blue, so its red is near 0, and the wide limits allow for
  // losses in the video compression.
  auto redAt = [&](int x) { return uint8_t(frame.at((200 * 1280 + x) * 3)); };
  EXPECT_GT(redAt(900), 200);
  EXPECT_LT(redAt(300), 25);
}

}  // namespace
