import { bundle } from "@/resources/bundle";

export const nls = bundle("virtual-keyboard-help", {
  why: "With the virtual keyboard you enter your user ID and password by mouse. Programs that record what is typed learn nothing from it. Use it wherever others use the computer, too.",
  one: "Press the keyboard's sign above the field that you want to fill in.",
  two: "Click the characters. Shift gives the next one as a capital letter or as the upper sign of its key, Caps Lock all the following letters.",
  three: "Delete takes back the last character, Tab leads to the next field, Return sends the form, and Enter closes the keyboard.",
});
