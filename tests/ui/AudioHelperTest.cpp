/*
 * Plays sounds from a local server and through the channels of the audio manager. The first test
 * follows a sound from the server into the cache folder and counts requests to see when the cached
 * file is used. The second one checks when a repeated request for the same clip leaves it running
 * and when it starts again.
 */
#include "ui/AudioHelper.h"

#include "tests/TestServer.h"
#include "tests/platform/TestDevice.h"
#include "ui/AudioManager.h"

namespace sprout {

class AudioHelperTest : public DeviceTest {
 protected:
  ~AudioHelperTest() override { World::Clear(); }
};

TEST_F(AudioHelperTest, StoresDownloadedSoundsAndReplacesDamagedOnes) {
  const std::string beep = *ReadFile("tests/data/sounds/beep.mp3");
  int fetched = 0;
  HttpServer server;
  server.Get("/beep", [&](auto&, auto& reply) {
    ++fetched;
    reply.set_content(beep, "audio/mpeg");
  });
  server.Get("/page", [&](auto&, auto& reply) { reply.set_content("<p>sorry", "text/html"); });
  server.Start();
  auto* source = Object::Create("source")->Add<AudioSource>();
  auto play = [&](std::string name) {
    // Without this the clip of the previous call would still be on the source.
    source->clip = nullptr;
    int heard = 0;
    AudioHelper::PlayNetworkAudio(source, server / name, {}, [&] { ++heard; });
    Settle();
    Pass(2);  // waits longer than the sound lasts
    return heard;
  };
  const std::string kept = "data/AudioCache/" + AudioHelper::GetFileName(server / "beep");
  EXPECT_EQ(play("beep"), 1);
  EXPECT_EQ(folder.Get(kept), beep);
  EXPECT_EQ(play("beep"), 1);
  EXPECT_EQ(fetched, 1);
  // Twenty bytes are no whole sound, so the next call has to fetch it again and the count goes
  // from 1 to 2.
  folder.Put(kept, beep.substr(0, 20));
  EXPECT_EQ(play("beep"), 1);
  EXPECT_EQ(fetched, 2);
  EXPECT_EQ(play("page"), 0);
  EXPECT_EQ(ListFolder(folder / "data/AudioCache").size(), 1u) << "no page is kept as a sound";
}

TEST_F(AudioHelperTest, ChannelsDoNotRestartTheSameSound) {
  Object* object = Object::Create("audio");
  auto* source = Object::Create("TittleAudioSource", object)->Add<AudioSource>();
  auto* manager = object->Add<AudioManager>();
  RunFrame(0.02);
  // 1000 samples at 1000 a second last one second: the clip is half over after 0.5 s and finished
  // after 1.1 s.
  Asset<Clip> second(Clip::FromSamples(std::vector<int16_t>(1000), 1000));
  manager->PlayTittleAudio(second);
  Pass(0.5);
  manager->PlayTittleAudio(second);
  EXPECT_NEAR(source->PlayTime(), 0.5, 0.03);
  Pass(0.6);
  manager->PlayTittleAudio(second);
  EXPECT_TRUE(source->IsPlaying()) << "it was over";
  manager->StopAllAudio();
  EXPECT_FALSE(source->IsPlaying());
  manager->PlayTittleAudio(second);
  EXPECT_TRUE(source->IsPlaying());
}

}  // namespace sprout
