// The overview in the English study report. It shows the current lesson and how much the child has learned,
// heard and spoken.
#include "accounts/Membership.h"
#include "engine/text/Text.h"
#include "english/progress/EnglishStudyProgressService.h"
#include "english/report/StudyDal.h"
#include "ui/Say.h"

namespace sprout {

// Fills the page from two sources: the lesson comes at once from the progress on the device, the
// counts later from the server. If the request fails, the labels of the counts keep the texts they
// have in the scene.
class StudyProgressUI : public Component {
 public:
  void Start() override {
    // The reply may arrive after the page was closed, so the callback holds a reference that it
    // can check.
    StudyDal::GetList([self = Ref(this)](const ApiModelInfo<StudyInfo>& info) {
      if (!self) return;
      if (info) self->Show(info.Data);
      else ShowMsg("数据加载失败： " + info.ErrMsg);
      // Hides the loading box after a success as well as after an error.
      HideLoading();
    });
    // Without a nickname the label keeps its text from the scene.
    if (!EnglishMembership.EnNickname().empty()) nickname->text = EnglishMembership.EnNickname();
    ShowUnit(EnglishStudyProgressService::getInstance().GetCurrentStudy());
  }

 private:
  DESCRIBED;

  static void ShowCount(Ref<Text> label, int count) { label->text = fmt::format("{}个", count); }

  // The totals are plain numbers, and the other counts get a measure word: 12 questions with 9
  // right answers appear as "12" and "9个".
  void Show(const StudyInfo& info) {
    ShowCount(Word, info.Word);
    ShowCount(Sentence, info.Sentence);
    Listen_word_total->text = std::to_string(info.Listen_word_total);
    ShowCount(Listen_word_good, info.Listen_word_good);
    ShowCount(Listen_word_bad, info.Listen_word_bad);
    Listen_sentence_total->text = std::to_string(info.Listen_sentence_total);
    ShowCount(Listen_sentence_good, info.Listen_sentence_good);
    ShowCount(Listen_sentence_bad, info.Listen_sentence_bad);
    Read_word_total->text = std::to_string(info.Read_word_total);
    ShowCount(Read_word_good, info.Read_word_good);
    ShowCount(Read_word_bad, info.Read_word_bad);
    Read_sentence_total->text = std::to_string(info.Read_sentence_total);
    ShowCount(Read_sentence_good, info.Read_sentence_good);
    ShowCount(Read_sentence_bad, info.Read_sentence_bad);
  }

  // For lesson 3 with the main part and the book finished, it shows "Unit3" and the first two
  // marks. As GetCurrentStudy prefers unfinished lessons, `finishText` appears only once it falls
  // back to a finished last lesson. The word-shooting game has no mark, as it isn't needed to
  // finish a lesson.
  void ShowUnit(const EnglishStudyProgressInfo& unit) {
    unitTitle->text = fmt::format("Unit{}", unit.LevelId);
    Part0_Select->SetActive(unit.Game != 0);
    Part1_Select->SetActive(unit.Book != 0);
    Part2_Select->SetActive(unit.Assessment != 0);
    finishText->SetActive(unit.Game != 0 && unit.Book != 0 && unit.Assessment != 0);
  }

  Ref<Text> nickname, Word, Sentence, unitTitle;
  Ref<Text> Listen_word_total, Listen_word_good, Listen_word_bad;
  Ref<Text> Listen_sentence_total, Listen_sentence_good, Listen_sentence_bad;
  Ref<Text> Read_word_total, Read_word_good, Read_word_bad;
  Ref<Text> Read_sentence_total, Read_sentence_good, Read_sentence_bad;
  Ref<Object> Part0_Select, Part1_Select, Part2_Select, finishText;
};

DESCRIBE(StudyProgressUI, Field(nickname), Field(Word), Field(Sentence), Field(unitTitle),
         Field(Listen_word_total), Field(Listen_word_good), Field(Listen_word_bad),
         Field(Listen_sentence_total), Field(Listen_sentence_good), Field(Listen_sentence_bad),
         Field(Read_word_total), Field(Read_word_good), Field(Read_word_bad), Field(Read_sentence_total),
         Field(Read_sentence_good), Field(Read_sentence_bad), Field(Part0_Select), Field(Part1_Select),
         Field(Part2_Select), Field(finishText));

}  // namespace sprout
