import { device, shellDevice } from "@/base-models/device";
import { FilmStrip } from "@/framework/elements/api/display/film-strip";
import { isOffered } from "@/framework/elements/api/links/offered";
import { WayLink } from "@/framework/elements/api/links/way";
import { screen } from "@/framework/screen";
import { nls } from "../offers.texts";
import { Promotion } from "../promotion";

const { deposit, car, card, home } = nls.promotions;
const promotions = [
  { ...deposit, img: "offer-deposit.svg", page: "bank-products" },
  { ...car, img: "offer-car.svg", page: "bank-products" },
  { ...card, img: "offer-card.svg", page: "bank-products" },
  { ...home, img: "offer-home.svg", page: "tools-and-calculators" },
] as const;

/** The bank's own offers. Each opens its page in a new window, or here where the phone's app has none. */
export default screen(
  () => ({}),
  () => (
    <FilmStrip label={nls.bankPromotionalOffers} perPage={device.small ? 1 : 2}>
      {shellDevice
        ? promotions
            .filter(({ page }) => isOffered(page))
            .map(({ page, ...promotion }) => (
              <WayLink key={promotion.img} to={page}>
                <Promotion {...promotion} />
              </WayLink>
            ))
        : promotions.map(({ page, ...promotion }) => (
            <a key={promotion.img} href={`/index.html?homeModule=home&homeComponent=${page}`} target="_blank" rel="noopener noreferrer">
              <Promotion {...promotion} />
            </a>
          ))}
    </FilmStrip>
  ),
);
