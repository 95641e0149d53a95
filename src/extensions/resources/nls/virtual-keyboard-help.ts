/*
 * Explains the virtual keyboard, first the reason for it and then its use.
 */
import { bundle } from "@/resources/bundle";

/**
 * The help page numbers `one`, `two` and `three` in that order, so a step that is moved needs its
 * text moved to another key.
 */
export const nls = bundle("virtual-keyboard-help", {
  why: "The virtual keyboard lets you enter your user ID and password with the mouse, so that programs can't record what you type. Use it on shared computers, too.",
  one: "Select the keyboard icon above the field you want to fill in.",
  two: "Click the characters. Shift changes the next character only, Caps Lock all the letters that follow.",
  three: "Delete removes the last character, Tab moves to the next field, Return submits the form, and Enter closes the keyboard.",
});
