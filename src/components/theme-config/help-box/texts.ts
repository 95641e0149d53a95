/*
 * Holds the explanations that the help box lists. Each must be different, because the text is also
 * its React key.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("help-box", {
  data: {
    explanation1: "Put the images directly in the zip file, without folders.",
    explanation2: "logo.svg or logo.png, which must be square, appears before the bank's name in the header.",
    explanation3: "Anything else in the file is saved with the brand.",
  },
});
