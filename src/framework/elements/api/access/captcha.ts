import { unlessFailed } from "@/base-models/calls/unless-failed";
import { closeNotificationMessages, showMessages } from "@/base-models/messages";
import { baseService } from "@/base-models/service-base";
import { viewModel } from "@/framework/screen";
import { nls } from "@/resources/nls/captcha";

const ours = { version: "cz/v1", selfLoader: true } as const;

const fetchTuringSession = (): Promise<{ idTuring: string }> => baseService.add({ url: "Captcha", readOnly: true, ...ours });

const fetchTuringImage = (turingSession: string): Promise<{ turingImage: string }> =>
  baseService.fetch({ url: "Captcha/{turingSession}", ...ours }, { turingSession });

const fetchTuringAudio = (turingSession: string): Promise<{ turingImage: string }> =>
  baseService.fetch({ url: "Captcha/{turingSession}/audio", ...ours }, { turingSession });

const captchaVerify = (IdTuring: string, TuringData: string): Promise<{ isValid: boolean }> =>
  baseService.add({ url: "Captcha/{IdTuring}/validateCaptcha/{TuringData}", repeatable: true, ...ours }, { IdTuring, TuringData });

export type Captcha = ReturnType<typeof captcha>;

/** Returns a captcha: letters that visitors have to recognise before the bank responds to them. A `CaptchaField` shows it. */
export const captcha = () =>
  viewModel({
    captchaSession: "",
    captchaImage: "",
    captchaAudio: "",
    /** The letters that the user has typed. */
    inputcaptcha: "",

    /** Requests new letters, as the same ones can't be tried twice. */
    async captchaRefresh(): Promise<void> {
      // Cleared at once, so that the user doesn't type the old letters in the meantime.
      Object.assign(this, { captchaSession: "", captchaImage: "", captchaAudio: "", inputcaptcha: "" });
      const { idTuring = "" } = await fetchTuringSession();
      this.captchaSession = idTuring;
      if (!idTuring) return;
      const picture = await fetchTuringImage(idTuring);
      if (this.captchaSession !== idTuring) return; // other letters were requested in the meantime
      this.captchaImage = `data:image/gif;base64,${picture.turingImage}`;
      const sound = await fetchTuringAudio(idTuring);
      if (this.captchaSession === idTuring) this.captchaAudio = `data:audio/wav;base64,${sound.turingImage}`;
    },

    /**
     * Sends a request if the letters were typed correctly, and returns the response. If they weren't, or if the request fails, the user
     * gets new ones.
     */
    async guard<T>(call: () => Promise<T>): Promise<T | undefined> {
      closeNotificationMessages("error");
      let done = false;
      try {
        const { isValid } = await unlessFailed(() => captchaVerify(this.captchaSession, this.inputcaptcha), { isValid: false });
        if (!isValid) {
          showMessages(null, [nls.invalidCaptcha]);
          return;
        }
        const answer = await call();
        done = true;
        return answer;
      } finally {
        if (!done) this.captchaRefresh();
      }
    },
  });
