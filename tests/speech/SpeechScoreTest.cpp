#include "speech/SpeechScore.h"

#include <random>
#include <sstream>

#include "engine/sound/Clip.h"
#include "speech/Pronunciations.h"
#include "tests/TestFolder.h"

namespace sprout {
namespace {

constexpr int Rate = 16000, Threshold = 40;

// Voices that the lessons do not use. Each speaks normally and four semitones higher, like a child.
struct Speaker {
  const char* voice;
  int cents;
};
constexpr Speaker Speakers[] = {{"awb", 0}, {"rms", 0}, {"awb", 400}, {"rms", 400}};

std::vector<int16_t> Say(const std::string& sentence, Speaker speaker) {
  TestFolder folder;
  std::string plain;
  for (const std::string& word : WordsOf(sentence)) plain += word + " ";
  const std::string command = fmt::format(
      "flite -voice {} -t \"{}\" -o {} && sox -V1 -R {} -r {} {} gain -3 pitch {} pad 0.3 0.5", speaker.voice,
      plain, folder / "a.wav", folder / "a.wav", Rate, folder / "b.wav", speaker.cents);
  EXPECT_EQ(std::system(command.c_str()), 0);
  auto clip = Clip::Decode(folder.Get("b.wav"));
  return clip ? (*clip)->Samples() : std::vector<int16_t>();
}

int Score(std::span<const int16_t> samples, std::string_view sentence) {
  auto score = SpeechScore(samples, Rate, sentence);
  EXPECT_TRUE(score);
  return score ? *score : -1;
}

std::vector<std::string> LinesOf(const std::string& path) {
  std::vector<std::string> lines;
  std::istringstream file(*ReadFile(path));
  for (std::string line; std::getline(file, line);) lines.push_back(line);
  return lines;
}

std::vector<std::string> CourseSentences() { return LinesOf("tests/data/speech/sentences.txt"); }

// Tests every `step`th combination of a course sentence and a voice. The scorer must accept the spoken
// sentence, and refuse it if the child should have said another one.
void TrySentences(size_t step) {
  const std::vector<std::string> sentences = CourseSentences();
  int tried = 0, passed = 0, refused = 0;
  for (size_t i = 0; i < sentences.size() * std::size(Speakers); i += step, ++tried) {
    const size_t number = i / std::size(Speakers);
    const std::vector<int16_t> samples = Say(sentences[number], Speakers[i % std::size(Speakers)]);
    passed += Score(samples, sentences[number]) > Threshold;
    refused += Score(samples, sentences[(number + 17) % sentences.size()]) <= Threshold;
  }
  fmt::print("of {}: {} right ones pass, {} wrong ones do not\n", tried, passed, refused);
  EXPECT_GE(passed, 0.85 * tried);
  EXPECT_GE(refused, 0.9 * tried);
}

TEST(SpeechScore, DistinguishesTheRightSentenceFromOthers) { TrySentences(13); }
TEST(SpeechScore, DISABLED_AllSentencesByAllSpeakers) {
  TrySentences(1);
}  // takes a minute; run it after changing the scorer

// A child who speaks like the recording must get a good score.
TEST(SpeechScore, AcceptsTheLessonsOwnRecordings) {
  std::map<std::vector<std::string>, std::string> recordings;  // the file of each recording, by its words
  for (const std::string& row : LinesOf("build/catalogue/speech.tsv")) {
    const size_t text = row.find('\t') + 1, end = row.find('\t', text);
    recordings[WordsOf(row.substr(text, end - text))] = "content/voices/" + row.substr(0, text - 1);
  }
  int tried = 0;
  for (const std::string& sentence : CourseSentences()) {
    auto file = ReadFile(recordings[WordsOf(sentence)]);
    if (!file) continue;  // this text has no recording yet
    const auto clip = Clip::Decode(*file);
    ASSERT_TRUE(clip) << sentence;
    std::vector<int16_t> samples;  // the samples of one of the two channels
    const std::vector<int16_t> both = (*clip)->Samples();
    for (size_t i = 0; i < both.size(); i += 2) samples.push_back(both[i]);
    auto score = SpeechScore(samples, (*clip)->Rate(), sentence);
    ASSERT_TRUE(score);
    EXPECT_GT(*score, Threshold) << sentence;
    ++tried;
  }
  EXPECT_GT(tried, 40);
}

TEST(SpeechScore, RefusesSilenceAndNoise) {
  std::minstd_rand random;
  std::vector<int16_t> silence(2 * Rate), hiss = silence, bursts = silence, beep = silence;
  for (size_t i = 0; i < silence.size(); ++i) {
    hiss[i] = int16_t(int(random() % 8000) - 4000);
    if (i / 4000 % 3 == 1) bursts[i] = hiss[i];
    if (i / 8000 == 1) beep[i] = int16_t(8000 * std::sin(double(i) * 0.17));
  }
  for (const char* sentence : {"Hi!", "six", "This is my father.", "What would you like to eat？"})
    for (const auto* samples : {&silence, &hiss, &bursts, &beep})
      EXPECT_LE(Score(*samples, sentence), Threshold) << sentence;
  EXPECT_EQ(Score({}, "Hello!"), 0);
  EXPECT_EQ(Score(Say("Hello", Speakers[0]), "？"), 0);
}

TEST(Pronunciations, ReadsPunctuationNumbersAndNames) {
  using Texts = std::vector<std::string>;
  EXPECT_EQ(WordsOf("Yes，I’m 21！ 'Hi' <b>;"), (Texts{"yes", "i'm", "twenty", "one", "hi", "b"}));
  const char* dictionary = "\na AH\na(2) EY\nab AE B\n";
  EXPECT_EQ(Pronounce(dictionary, "a"), (Texts{"AH", "EY"}));
  EXPECT_EQ(Pronounce(dictionary, "brummo"), Texts{"B R UW M OW"});
}

}  // namespace
}  // namespace sprout
