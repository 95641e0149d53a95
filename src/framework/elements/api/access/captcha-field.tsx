import { ActionIcon, Skeleton, TextInput } from "@mantine/core";
import { IconRefresh } from "@tabler/icons-react";
import { observer } from "mobx-react-lite";
import { useContext, useEffect } from "react";
import { nls } from "@/resources/nls/captcha";
import { field } from "../fields/field";
import { useField } from "../fields/use-field";
import { Tracker } from "../fields/validation-group";
import type { Captcha } from "./captcha";
import styles from "./captcha-field.module.css";

/** A field for a captcha, whose letters can be read or heard. */
export const CaptchaField = observer(({ captcha }: { captcha: Captcha }) => {
  const { captchaImage, captchaAudio, captchaRefresh } = captcha;
  const { value, change, control } = useField({
    label: nls.enterCaptcha,
    required: nls.invalidCaptcha,
    ...field(captcha, "inputcaptcha"),
  });
  /** Number of failed attempts to send the form. Letters can be used only once, even if nothing was sent to the bank. */
  const tries = useContext(Tracker)?.refusals;
  // biome-ignore lint/correctness/useExhaustiveDependencies: new letters for each attempt
  useEffect(() => {
    captchaRefresh();
  }, [captchaRefresh, tries]);

  return (
    <div>
      <div className={styles.letters}>
        {captchaImage ? <img src={captchaImage} alt={nls.imageCaptcha} /> : <Skeleton w={148} h={44} />}
        <ActionIcon variant="subtle" size="xl" aria-label={nls.newCaptcha} title={nls.newCaptcha} onClick={captchaRefresh}>
          <IconRefresh />
        </ActionIcon>
        {/* biome-ignore lint/a11y/useMediaCaption: captions would reveal the letters that have to be typed */}
        <audio controls src={captchaAudio || undefined} aria-label={nls.audioCaptcha} />
      </div>
      <TextInput
        {...control}
        placeholder={nls.captcha}
        autoComplete="off"
        autoCapitalize="characters"
        spellCheck={false}
        maxLength={5}
        onPaste={(event) => event.preventDefault()}
        value={value ?? ""}
        onChange={(event) => change(event.currentTarget.value)}
      />
    </div>
  );
});
