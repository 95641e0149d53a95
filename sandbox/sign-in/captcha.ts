/*
 * Issues captchas, serves each as a picture or a sound, and checks the text that a visitor enters.
 * Requests are linked by the captcha's ID, and a right answer admits the visit.
 */
import { admitReader, captchas, checkCaptcha, newCaptcha } from "../data/captchas";
import { picture, sound } from "../server/captcha-media";
import { refuse } from "../server/refusal";
import { by, get, post } from "../server/resource";

const textOf = (id: string) => captchas.get(id) ?? refuse("PERN_CAP_0001", "This captcha is no longer valid.", 404);

export default by("anyone", [
  post("cz/v1/Captcha", () => ({ idTuring: newCaptcha() })),
  get("cz/v1/Captcha/{id}", ({ id }) => ({ turingImage: picture(textOf(id)).toString("base64") })),
  get("cz/v1/Captcha/{id}/audio", ({ id }) => ({ turingImage: sound(textOf(id)).toString("base64") })),
  post("cz/v1/Captcha/{id}/validateCaptcha/{text}", ({ id, text, visit }) => {
    const isValid = checkCaptcha(id, text);
    // A wrong text isn't refused: the answer is just `isValid: false`, and the visit isn't
    // admitted.
    if (isValid) admitReader(visit);
    return { isValid };
  }),
]);
