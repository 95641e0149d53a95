import { Card } from "@/framework/elements/api/display/card";
import { FilmStrip } from "@/framework/elements/api/display/film-strip";
import { wayTo } from "@/framework/elements/api/links/offered";
import { screen } from "@/framework/screen";
import { nls } from "./texts";

/** The kinds of loans that can be applied for. */
export default screen(
  () => ({}),
  (_, dashboard) => (
    <FilmStrip label={nls.filmstripText}>
      <Card title={nls.business} description={nls.offer} linkText={nls.proceed} onClick={wayTo(dashboard, "apply-loans")} />
    </FilmStrip>
  ),
  { heading: nls.header },
);
