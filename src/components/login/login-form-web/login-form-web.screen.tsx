import { Alert, Anchor, Button, PasswordInput, PinInput, TextInput } from "@mantine/core";
import { nls } from "@/extensions/resources/nls/login-form";
import { screen } from "@/framework/screen";
import { nls as otp } from "@/resources/nls/otp-screen";
import { CaptchaField } from "./captcha-field";
import styles from "./login-form-web.module.css";
import { loginFormWeb } from "./view-model";

const { labels } = nls.loginForm;

export default screen(loginFormWeb, (vm) => (
  <form
    className={styles.form}
    onSubmit={(event) => {
      event.preventDefault();
      vm.challenge ? vm.submitCode() : vm.submit();
    }}
    noValidate
  >
    <h1>{nls.userLogin}</h1>
    {vm.message && (
      <Alert color="red" role="alert">
        {vm.message}
      </Alert>
    )}
    {vm.challenge ? (
      <>
        <p>{otp.message}</p>
        <PinInput
          length={6}
          type="number"
          oneTimeCode
          autoFocus
          aria-label={otp.verificationcode}
          value={vm.code}
          onChange={(code) => {
            vm.code = code;
          }}
          onComplete={vm.submitCode}
        />
        <Button type="submit" loading={vm.busy} size="md">
          {labels.submit}
        </Button>
        <Anchor component="button" type="button" onClick={vm.sendCodeAgain}>
          {otp.resendcode}
        </Anchor>
        <Anchor component="button" type="button" onClick={vm.startAgain}>
          {labels.cancel}
        </Anchor>
      </>
    ) : (
      <>
        <TextInput
          label={labels.username}
          name="username"
          autoComplete="username"
          autoCapitalize="none"
          spellCheck={false}
          autoFocus
          size="md"
          readOnly={vm.usernameLocked}
          value={vm.username}
          error={vm.missing.username}
          onChange={(event) => {
            vm.username = event.currentTarget.value;
          }}
        />
        <PasswordInput
          label={labels.password}
          name="password"
          autoComplete="current-password"
          size="md"
          value={vm.password}
          error={vm.missing.password}
          onChange={(event) => {
            vm.password = event.currentTarget.value;
          }}
        />
        {vm.captcha && (
          <CaptchaField
            captcha={vm.captcha}
            value={vm.captchaText}
            error={vm.missing.captcha}
            onChange={(text) => {
              vm.captchaText = text;
            }}
            onRenew={vm.renewCaptcha}
          />
        )}
        <Button type="submit" loading={vm.busy} size="md">
          {labels.login}
        </Button>
      </>
    )}
  </form>
));
