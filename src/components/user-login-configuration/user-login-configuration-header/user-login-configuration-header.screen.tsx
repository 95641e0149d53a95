/*
 * Introduces a new user to the login steps and draws a bar from the steps done and those left.
 */
import { Progress } from "@mantine/core";
import { childScreen } from "@/framework/screen";
import { nls } from "@/resources/nls/user-login-configuration";
import type { LoginFlow } from "../configuration-base/view-model";

/** Explains the steps, and shows the user's progress. */
export default childScreen<LoginFlow>(({ done, steps }) => {
  // Guards against dividing by zero. Without a list of steps the bar is at 0, with an empty list
  // at 100; 1 step done and 3 left give 100 * 1 / 4 = 25.
  const left = steps.value?.length ?? 0;
  return (
    <>
      <p>{nls.sinceYouAreNewUser}</p>
      <Progress mb="lg" aria-label={nls.pageTitle.header} value={left ? (100 * done) / (done + left) : 100 * Number(!!steps.value)} />
    </>
  );
});
