#pragma once
// Follow-talk: the child hears the sentences of a lesson and repeats them, and the device scores that. This
// part knows the sentences, where the game stands, and how often each has been scored today.
#include "engine/core/ScenePart.h"
#include "english/follow_talk/Config.h"

namespace sprout::FollowTalk {

class GlobalManager : public ScenePart<GlobalManager> {
 public:
  static constexpr std::string_view mp3_path = "Read/mp3/", texture_path = "Read/texture/";  // not an asset
  int id = 1;                            // unless a lesson is running
  std::string path = "Json/FileConfig";  // of lesson 1

  bool stop = false;    // something is said or shown: the buttons ignore taps
  bool record = false;  // the microphone is listening
  bool isOver = false;
  int step = 0;                 // the present sentence
  int error = 0;                // wrong answers to it
  bool hasSpoken = false;       // in one of them
  std::vector<int> use_chance;  // by sentence

  const std::vector<Config::InfoChild>& Sentences() const { return entry.level_info; }
  std::vector<std::string> GetAudioClip() const { return Column(&Config::InfoChild::clip); }
  std::vector<std::string> GetText() const { return Column(&Config::InfoChild::text); }
  std::vector<std::string> GetPageTexture() const { return Column(&Config::InfoChild::page_texture); }
  std::string Sentence() const {
    return Sentences().empty() ? "" : Sentences()[step].text;
  }  // the present one
  std::string PathOf(std::string_view folder) const;  // in the lesson's packages

  void FinishSentence();                          // on to the next one, or to the end
  void GameSetToScene();                          // on to the lesson's game; once
  void UpdateToServer(Action sender = {}) const;  // `sender` follows, also after a failure

  void Awake() override;
  void Start() override;
  void OnQuit() override { UpdateToServer(); }

 private:
  std::vector<std::string> Column(std::string Config::InfoChild::* field) const;
  void FetchCounts();
  Task Next();
  Config::InfoBase entry;
};

inline GlobalManager& Game() { return *GlobalManager::_instance; }

}  // namespace sprout::FollowTalk
