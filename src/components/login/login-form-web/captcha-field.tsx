/*
 * Shows a captcha that its parent owns, along with the text typed so far. Typing and renewing are
 * only reported through callbacks, so the parent has to pass the new text or captcha back in. The
 * sound is fetched when its button is pressed, for the captcha shown at that time.
 */
import { ActionIcon, TextInput } from "@mantine/core";
import { IconRefresh, IconVolume } from "@tabler/icons-react";
import { nls } from "@/extensions/resources/nls/login-form";
import { type Captcha, captchaSound } from "./captcha";
import styles from "./login-form-web.module.css";

const { labels } = nls.loginForm;

interface Props {
  captcha: Captcha;
  value: string;
  error?: string;
  onChange(text: string): void;
  /**
   * Asks for another captcha; the image stays the same until the parent passes a new one.
   */
  onRenew(): void;
}

/** Letters to read or to hear. */
export const CaptchaField = ({ captcha, value, error, onChange, onRenew }: Props) => (
  <div className={styles.captcha}>
    <img src={captcha.image} alt={labels.imageCaptcha} />
    <ActionIcon
      variant="subtle"
      size="lg"
      aria-label={labels.audioCaptcha}
      onClick={async () => new Audio(await captchaSound(captcha)).play()}
    >
      <IconVolume />
    </ActionIcon>
    <ActionIcon variant="subtle" size="lg" aria-label={labels.refreshCaptcha} onClick={onRenew}>
      <IconRefresh />
    </ActionIcon>
    <TextInput
      label={labels.captcha}
      name="captcha"
      autoComplete="off"
      autoCapitalize="characters"
      spellCheck={false}
      size="md"
      value={value}
      error={error}
      onChange={(event) => onChange(event.currentTarget.value)}
    />
  </div>
);
