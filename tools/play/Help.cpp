#include "tools/play/Help.h"

#include <cstdio>

#include "engine/app/Help.h"

namespace sprout {

constexpr char Commands[] = R"(
Commands of a script; an error in the log that it does not expect ends it:
  wait(seconds = 1)                           lets game time pass
  waitFor(object, seconds = 10)               until there is an active object of that name or path
  waitScene(name, seconds = 10)               until that scene is active
  waitUntil(function, seconds = 10, what)     until it gives something, which is handed on; `what` is for the error
  tap(object)                                 taps its middle, once it is there and nothing covers it
  tapAt(x, y)                                 counted from the top left, as in a picture
  touchable()                                 gives { x, y, path } of all that a finger can reach
  drag({ {x, y}, … }, seconds = 0.5)          draws a finger along the points
  points(object)                              gives its way as drag takes it, or its place
  enterText(text)                             types into the input that has the focus; a leading "\b" erases
  text(object)                                gives the first text on or below it
  exists(object)                              tells whether it is there and active
  ask(object, member)                         gives a field of one of its components, or what a method answers
  create(template, name, neighbour)           puts a copy of a template into the scene, or beside an object
  scene()                                     gives the name of the active scene, on pads without its ending "Pad"
  pref(key)                                   gives a preference, or nil
  setPref(key, value)                         sets a preference; nil removes it
  open(scene)                                 loads a scene
  network(isOn, deviceKnows)                  cuts or mends the network; the device reports that only if it knows
  film()                                      { position, length } of the film on the screen, or nil
  microphone(sound)                           what recordings hear; (): silence; (false): there is none
  fail(kind, path, times, seconds)            spoils replies; the kinds are those of ServerFailure
  focus(isBack)                               another application comes to the front, or goes again
  host(object, method, text)                  sends a message as the device does
  expectError(text)                           lets one error with that text pass
  shot(file)                                  saves the screen as PNG
  picture(name)                               the same as SHOTS/name.png, if the variable SHOTS names a folder
  log()                                       gives all lines of the log
  filesRead()                                 gives the paths of the files that the application has read
  process()                                   gives the number of its process, for a look into /proc
  allowErrors(text)                           lets errors with that text, or all, pass until the application ends
  resize(width, height)                       changes the size of the window
  script(text)                                runs Lua as a script of the present scene, and gives what it returns
  killDuring(seconds, function)               kills the application after so many real seconds of the function
  restart()                                   quits; the next command starts the application anew
  kill()                                      the same without warning, as with an empty battery
  forget()                                    quits and wipes the device; only the server remembers
  options("--host", file, …)                  adds options for the starts to come
  serverSettings(backEnd, { name = value })   changes settings of chinese, pinyin, english, math, knowledge, centre or song
  data                                        the path of the data folder
)";

void PrintPlayHelp() {
  std::printf("play SCRIPT.lua [OPTION…]    runs the application without a window, as the script says\n%s%s",
              AppOptionsHelp, Commands);
}

}  // namespace sprout
