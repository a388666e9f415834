/*
 * Holds the manual for `play` and prints it in one go: first the usage line, then the options that
 * come from the engine's own help, then the commands for scripts. Nothing here is generated from
 * the code that runs the commands. A command that is added, renamed or given another default in
 * the table of Player.cpp has to be changed here by hand as well.
 */
#include "tools/play/Help.h"

#include <cstdio>

#include "engine/app/Help.h"

namespace sprout {

// Several defaults repeat numbers in Player.cpp, such as 10 seconds for waitFor and 0.5 for drag.
// Some are only found there: fail() affects one request and uses 3 seconds if these arguments are
// left out, and resize() falls back to 1024 by 768. The name for waitScene must be written without
// "Pad", because it is compared with the shortened name: for "MainScenePad", a script waits for
// "MainScene". In this raw string, "\b" stays a backslash and a letter, as a script's author has
// to type it. The characters )" would end the string early, so no line may contain them.
constexpr char Commands[] = R"(
Commands for scripts. A script fails when an unexpected error appears in the log.
  wait(seconds = 1)                           lets game time pass
  waitFor(object, seconds = 10)               waits for an active object with that name or path
  waitScene(name, seconds = 10)               waits until that scene is active
  waitUntil(function, seconds = 10, what)     waits until the function returns a value, and returns it; `what` names it in error messages
  tap(object)                                 taps the middle of an object, as soon as nothing covers it
  tapAt(x, y)                                 taps a place, counted from the upper left corner
  touchable()                                 returns { x, y, path } of everything that a finger can reach
  drag({ {x, y}, … }, seconds = 0.5)          moves a finger along these points
  points(object)                              returns the place of an object as a list for drag; for a path or a stroke, all its points
  enterText(text)                             types into the active text field; each "\b" at the beginning deletes a character
  text(object)                                returns the first text on an object or below it
  exists(object)                              returns whether an object exists and is active
  ask(object, member)                         returns a field of one of the object's components, or calls a method
  create(template, name, neighbour)           adds a copy of a template to the scene, next to `neighbour` if given
  scene()                                     returns the name of the active scene, without "Pad" at its end
  pref(key)                                   returns a preference, or nil
  setPref(key, value)                         sets a preference; nil deletes it
  open(scene)                                 loads a scene
  network(isOn, deviceKnows)                  switches the network on or off; the device reports it only if deviceKnows is true
  fullDisk(isFull)                            true: no file can be written, as on a full disk; false: there is space again
  film()                                      returns { position, length } of the film on the screen, or nil
  microphone(sound)                           sets what the microphone hears: a sound, silence without an argument; false removes it
  fail(kind, path, times, seconds)            makes requests to the server fail; ServerFailure lists the kinds
  focus(isBack)                               false: another application comes to the front; true: this one is back
  host(object, method, text)                  sends a message from the device to an object
  expectError(text)                           expects one error with this text in the log
  allowErrors(text)                           allows errors with this text, or all errors, until the application ends
  log()                                       returns all lines of the log
  shot(file)                                  saves the screen as a PNG file
  picture(name)                               saves the screen as SHOTS/name.png if the environment variable SHOTS is set
  filesRead()                                 returns the paths of all files that the application has read
  process()                                   returns the application's process number, for example to read /proc
  resize(width, height)                       changes the size of the window
  script(text)                                runs Lua with the rights of a lesson's script, and returns its result
  killDuring(seconds, function)               runs the function, and kills the application after so many real seconds
  restart()                                   ends the application; the next command starts it again
  kill()                                      ends the application without warning, like an empty battery
  forget()                                    ends the application and deletes all its data on the device, but not on the server
  options("--host", file, …)                  sets options for the next starts
  serverSettings(backEnd, { name = value })   changes settings of chinese, pinyin, english, math, knowledge, centre or song
  data                                        the path of the data folder
  programs                                    the path of the folder with this program, the server and the others
)";

// Both texts are passed as arguments and not as part of the format, so a percent sign in them is
// printed unchanged. The line break at the start of `Commands` comes from its opening line and
// belongs to the output, as does the one at its end.
void PrintPlayHelp() {
  std::printf("play SCRIPT.lua [OPTION…]    runs a script that uses the application, without a window\n%s%s",
              AppOptionsHelp, Commands);
}

}  // namespace sprout
