/*
 * Runs the set-up and the move to the next stage as one reading, with a skeleton as the page
 * meanwhile and a form with a retry button after a failure.
 */
import { Skeleton } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { childScreen } from "@/framework/screen";
import { nls } from "@/resources/nls/not-read";
import { type Journey, waysOut } from "../journey-model";
import { setUpDeposit } from "./model";
import { nls as texts } from "./texts";

/** Sets up a deposit at the bank, and continues. The user sees something only if this fails. */
export default childScreen<Journey>((journey) => <SetUp journey={journey} />);

const SetUp = observer(({ journey }: { journey: Journey }) => {
  const deposit = useReading(async () => {
    // Must finish first: a failed set-up throws, so the journey doesn't advance without a deposit.
    await setUpDeposit(journey.application);
    await journey.next();
  });
  // Takes onLater out, so the form gets the other ways out only.
  const { onLater, ...ways } = waysOut(journey);
  return deposit.failed ? (
    <FormPage heading={texts.heading} submit={nls.retry} onSubmit={() => deposit.read()} {...ways}>
      <p>{texts.failed}</p>
    </FormPage>
  ) : (
    <Skeleton h="6rem" />
  );
});
