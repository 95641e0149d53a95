import { Anchor, Title } from "@mantine/core";
import { screen } from "@/framework/screen";
import { nls } from "./texts";

/** Takes the place of a component that the user may not open. */
export default screen(
  () => ({}),
  (_, dashboard) => (
    <section role="alert">
      <Title order={2}>{nls.headerTxt}</Title>
      <p>{nls.bodyTxt}</p>
      <p>
        {nls.goBack}{" "}
        <Anchor component="button" type="button" onClick={() => dashboard.switchModule()}>
          {nls.homePage}
        </Anchor>
      </p>
    </section>
  ),
);
