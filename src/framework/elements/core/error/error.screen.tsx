import { Title } from "@mantine/core";
import { screen } from "@/framework/screen";
import { nls } from "@/resources/nls/error";

/** Shown when the service cannot serve the user. */
export default screen(
  () => ({ coreerror: nls.error === "Service Unavailable." }),
  ({ coreerror }) => (
    <section role="alert">
      <Title order={2}>{nls.error}</Title>
      <p>
        {coreerror ? (
          <>
            {nls.message4} {nls.message5} {nls.message6}
          </>
        ) : (
          <>
            {nls.message1} {nls.message2} {nls.message3}
          </>
        )}
      </p>
    </section>
  ),
);
