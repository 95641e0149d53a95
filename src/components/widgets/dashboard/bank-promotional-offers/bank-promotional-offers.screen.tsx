import { device } from "@/framework/base-models/device";
import { FilmStrip } from "@/framework/elements/api/display/film-strip";
import { screen } from "@/framework/screen";
import { nls } from "../offers.texts";
import { Promotion } from "../promotion";
import { image } from "./offers.json";

/** The bank's own offers. Each opens its page in a new window. */
export default screen(
  () => ({}),
  () => (
    <FilmStrip label={nls.bankPromotionalOffers} perPage={device.small ? 1 : 2}>
      {image.map(({ url, ...promotion }) => (
        <a key={promotion.img} href={url} target="_blank" rel="noopener noreferrer">
          <Promotion {...promotion} />
        </a>
      ))}
    </FilmStrip>
  ),
);
