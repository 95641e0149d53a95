import { Button, Title } from "@mantine/core";
import { screen } from "@/framework/screen";
import { nls as notRead } from "@/resources/nls/not-read";
import { nls } from "./texts";

/** Shown if the bank's service isn't available. */
export default screen(
  () => ({ coreerror: nls.error === "Service Unavailable." }),
  ({ coreerror }) => (
    <section role="alert">
      <Title order={2}>{nls.error}</Title>
      <p>
        {coreerror ? (
          <>
            {nls.message1} {nls.message2} {nls.message3}
          </>
        ) : (
          <>
            {nls.message4} {nls.message5} {nls.message6}
          </>
        )}
      </p>
      <Button onClick={() => location.reload()}>{notRead.retry}</Button>
    </section>
  ),
);
