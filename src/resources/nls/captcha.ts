/*
 * Labels a captcha field and its image and audio forms, with the message for a wrong answer.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("captcha", {
  captcha: "Captcha",
  enterCaptcha: "Enter Captcha",
  imageCaptcha: "Image Captcha",
  audioCaptcha: "Audio Captcha",
  invalidCaptcha: "Invalid Captcha",
  newCaptcha: "New Captcha",
});
