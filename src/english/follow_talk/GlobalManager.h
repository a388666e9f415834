#pragma once
// The speaking exercise: the child hears the sentences of an English lesson and repeats them, and the device
// scores the pronunciation. This class holds the sentences, the state of the game, and how often each
// sentence was scored today.
#include "engine/core/ScenePart.h"
#include "english/follow_talk/Config.h"

namespace sprout::FollowTalk {

class GlobalManager : public ScenePart<GlobalManager> {
 public:
  static constexpr std::string_view mp3_path = "Read/mp3/", texture_path = "Read/texture/";  // not an asset
  int id = 1;                            // the number of the English lesson; 1 if no lesson is running
  std::string path = "Json/FileConfig";  // the built-in file with the sentences of lesson 1

  bool stop = false;    // true while a voice or animation is playing; the buttons then ignore taps
  bool record = false;  // true while the child is being recorded
  bool isOver = false;
  int step = 0;   // the index of the current sentence, from 0
  int error = 0;  // how many wrong answers the child has given to the current sentence
  // True if the child has said something in at least one try for the current sentence.
  bool hasSpoken = false;
  std::vector<int> use_chance;  // for each sentence, how often it was scored today

  const std::vector<Config::InfoChild>& Sentences() const { return entry.level_info; }
  std::vector<std::string> GetAudioClip() const { return Column(&Config::InfoChild::clip); }
  std::vector<std::string> GetText() const { return Column(&Config::InfoChild::text); }
  std::vector<std::string> GetPageTexture() const { return Column(&Config::InfoChild::page_texture); }
  std::string Sentence() const { return Sentences().empty() ? "" : Sentences()[step].text; }
  // Returns the path of the current sentence's picture or sound; `folder` is the folder where the file lies.
  std::string PathOf(std::string_view folder) const;

  void FinishSentence(bool isDone);  // shows the next sentence, or ends the game after the last one
  void GameSetToScene();             // opens the next part of the lesson; further calls do nothing
  // Sends the counts of today's scored sentences. Calls `sender` afterwards, even if sending has failed.
  void UpdateToServer(Action sender = {}) const;

  void Awake() override;
  void Start() override;
  void OnQuit() override { UpdateToServer(); }

 private:
  std::vector<std::string> Column(std::string Config::InfoChild::* field) const;
  void FetchCounts();
  Task Next(bool isDone);
  Config::InfoBase entry;
};

inline GlobalManager& Game() { return *GlobalManager::_instance; }

}  // namespace sprout::FollowTalk
