import { Card } from "@/framework/elements/api/display/card";
import { CardCarousel } from "@/framework/elements/api/display/card-carousel";
import { toScreen } from "@/framework/elements/api/links/offered";
import { screen } from "@/framework/screen";
import { nls } from "./texts";

/** The types of loans that customers can apply for. */
export default screen(
  () => ({}),
  (_, dashboard) => (
    <CardCarousel label={nls.filmstripText}>
      <Card title={nls.business} description={nls.offer} linkText={nls.proceed} onClick={toScreen(dashboard, "apply-loans")} />
    </CardCarousel>
  ),
  { heading: nls.header },
);
