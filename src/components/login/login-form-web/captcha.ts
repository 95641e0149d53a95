/*
 * Gets a captcha in two steps, as the image can only be requested with the ID from the first call.
 * That ID stays with the image, so the sound for the same captcha can be fetched later.
 */
import { baseService } from "@/framework/base-models/service-base";

export interface Captcha {
  idTuring: string;
  /**
   * A complete data URL, ready for an `img`.
   */
  image: string;
}

const fetchTuringSession = (): Promise<{ idTuring: string }> => baseService.add({ url: "Captcha", version: "cz/v1", showMessage: false });

const fetchTuringImage = (turingSession: string): Promise<{ turingImage: string }> =>
  baseService.fetch({ url: "Captcha/{turingSession}", version: "cz/v1", showMessage: false }, { turingSession });

/**
 * The sound, too, arrives as base64 in a field called `turingImage`.
 */
const fetchTuringAudio = (turingSession: string): Promise<{ turingImage: string }> =>
  baseService.fetch({ url: "Captcha/{turingSession}/audio", version: "cz/v1", showMessage: false }, { turingSession });

export async function newCaptcha(): Promise<Captcha> {
  const { idTuring } = await fetchTuringSession();
  const { turingImage } = await fetchTuringImage(idTuring);
  return { idTuring, image: `data:image/gif;base64,${turingImage}` };
}

export const captchaSound = async ({ idTuring }: Captcha): Promise<string> =>
  `data:audio/wav;base64,${(await fetchTuringAudio(idTuring)).turingImage}`;
