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

/** Letters that the bank wants to be read or heard before it answers somebody whom it doesn't know. A `CaptchaField` shows them. */
export const captcha = () =>
  viewModel({
    captchaSession: "",
    captchaImage: "",
    captchaAudio: "",
    /** What the user has typed. */
    inputcaptcha: "",

    /** Gets other letters: each can be tried once. */
    async captchaRefresh(): Promise<void> {
      Object.assign(this, { captchaSession: "", captchaImage: "", captchaAudio: "", inputcaptcha: "" }); // nobody types the old ones meanwhile
      const { idTuring = "" } = await fetchTuringSession();
      this.captchaSession = idTuring;
      if (!idTuring) return;
      const picture = await fetchTuringImage(idTuring);
      if (this.captchaSession !== idTuring) return; // others have been asked for meanwhile
      this.captchaImage = `data:image/gif;base64,${picture.turingImage}`;
      const sound = await fetchTuringAudio(idTuring);
      if (this.captchaSession === idTuring) this.captchaAudio = `data:audio/wav;base64,${sound.turingImage}`;
    },

    /** Makes a call once the letters were typed right. Without that, or where the call fails, the user gets others. */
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
