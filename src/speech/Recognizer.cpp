#include "speech/Recognizer.h"

#include <dlfcn.h>
#include <pocketsphinx.h>
#include <sphinxbase/err.h>

#include <algorithm>

#include "engine/files/Files.h"

namespace sprout {
namespace {

constexpr const char *AcousticModel = "/usr/share/pocketsphinx/model/en-us/en-us",
                     *Dictionary = "/usr/share/pocketsphinx/model/en-us/cmudict-en-us.dict";
constexpr const char *PhoneSearch = "phones", *WordSearch = "words";

// The functions of the speech recognition library libpocketsphinx that are used here. The library is loaded
// at run time.
struct Library {
  bool isThere = false;
#define FUNCTIONS(use)                                                                                      \
  use(err_set_logfp) use(cmd_ln_init) use(cmd_ln_free_r) use(ps_args) use(ps_init) use(ps_free)             \
      use(ps_add_word) use(ps_set_allphone) use(ps_set_jsgf_string) use(ps_set_search) use(ps_start_stream) \
          use(ps_start_utt) use(ps_process_raw) use(ps_end_utt) use(ps_seg_iter) use(ps_seg_next)           \
              use(ps_seg_word) use(ps_seg_frames) use(ps_seg_prob)
#define PLACE(name) decltype(&::name) name = nullptr;
  FUNCTIONS(PLACE)

  Library() {
    void* file = dlopen("libpocketsphinx.so.3", RTLD_NOW | RTLD_LOCAL);
    isThere = file != nullptr;
#define FIND(name)                                             \
  name = reinterpret_cast<decltype(name)>(dlsym(file, #name)); \
  isThere &= name != nullptr;
    FUNCTIONS(FIND)
  }
};
const Library& Sphinx() {
  static const Library library;
  return library;
}

}  // namespace

std::unique_ptr<Recognizer> Recognizer::Load() {
  auto dictionary = ReadFile(Dictionary);
  if (!Sphinx().isThere || !dictionary) return nullptr;
  Sphinx().err_set_logfp(nullptr);
  // Settings that make the scores of two recognitions of a recording comparable. "-compallsen" scores all
  // sounds, not only likely ones; the wide beams (search limits) let even a wrong sentence get a score.
  cmd_ln_t* settings = Sphinx().cmd_ln_init(
      nullptr, Sphinx().ps_args(), 1, "-hmm", AcousticModel, "-compallsen", "yes", "-topn", "2",
      "-allphone_ci", "yes", "-remove_silence", "no", "-bestpath", "no", "-wip", "1", "-silprob", "1",
      "-beam", "1e-200", "-pbeam", "1e-200", "-wbeam", "1e-200", nullptr);
  std::unique_ptr<Recognizer> made(new Recognizer);
  made->decoder = Sphinx().ps_init(settings);
  Sphinx().cmd_ln_free_r(settings);
  if (!made->decoder || Sphinx().ps_set_allphone(made->decoder, PhoneSearch, nullptr) < 0) return nullptr;
  made->dictionary = std::move(*dictionary);
  return made;
}

Recognizer::~Recognizer() {
  if (decoder) Sphinx().ps_free(decoder);
}

std::vector<Recognizer::Segment> Recognizer::HearPhones(std::span<const int16_t> samples) {
  return Hear(PhoneSearch, samples);
}

std::vector<Recognizer::Segment> Recognizer::HearWords(std::span<const int16_t> samples,
                                                       const std::vector<std::string>& words) {
  if (Sphinx().ps_set_jsgf_string(decoder, WordSearch, Grammar(words).c_str()) < 0) return {};
  return Hear(WordSearch, samples);
}

// Builds the grammar for a sentence, which tells PocketSphinx the expected words. Each pronunciation of a
// word becomes a word of its own, named after its phonetic symbols.
std::string Recognizer::Grammar(const std::vector<std::string>& words) {
  std::string grammar = "#JSGF V1.0; grammar asked; public <sentence> =";
  for (const std::string& word : words) {
    std::string choices;
    for (const std::string& phones : Pronounce(dictionary, word)) {
      std::string name = phones;
      std::ranges::replace(name, ' ', '_');
      if (known.insert(name).second) Sphinx().ps_add_word(decoder, name.c_str(), phones.c_str(), 0);
      choices += (choices.empty() ? "" : " | ") + name;
    }
    if (!choices.empty()) grammar += " (" + choices + ")";
  }
  return grammar + ";";
}

std::vector<Recognizer::Segment> Recognizer::Hear(const char* search, std::span<const int16_t> samples) {
  const Library& sphinx = Sphinx();
  sphinx.ps_set_search(decoder, search);
  // Forgets the background noise of the last recording.
  sphinx.ps_start_stream(decoder);
  sphinx.ps_start_utt(decoder);
  sphinx.ps_process_raw(decoder, samples.data(), samples.size(), 0, 1);
  sphinx.ps_end_utt(decoder);
  std::vector<Segment> segments;
  for (ps_seg_t* at = sphinx.ps_seg_iter(decoder); at; at = sphinx.ps_seg_next(at)) {
    const std::string_view name = sphinx.ps_seg_word(at);
    // "(NULL)" marks a transition in the grammar, not a spoken word.
    if (name == "(NULL)") continue;
    int from = 0, to = 0;
    int32 fit = 0, unused = 0;
    sphinx.ps_seg_frames(at, &from, &to);
    sphinx.ps_seg_prob(at, &fit, &unused, &unused);
    const bool isPause = name == "SIL" || name.find_first_of("<[+") == 0;
    segments.push_back({isPause, from, to - from + 1, double(fit)});
  }
  return segments;
}

}  // namespace sprout
