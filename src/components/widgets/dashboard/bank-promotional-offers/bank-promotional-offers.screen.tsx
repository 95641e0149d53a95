import { device } from "@/base-models/device";
import { FilmStrip } from "@/framework/elements/api/display/film-strip";
import { screen } from "@/framework/screen";
import { nls } from "../offers.texts";
import { Promotion } from "../promotion";

const { deposit, car, card, home } = nls.promotions;
const promotions = [
  { ...deposit, img: "offer-deposit.svg", page: "bank-products" },
  { ...car, img: "offer-car.svg", page: "bank-products" },
  { ...card, img: "offer-card.svg", page: "bank-products" },
  { ...home, img: "offer-home.svg", page: "tools-and-calculators" },
];

/** The bank's own offers. Each opens its page in a new window. */
export default screen(
  () => ({}),
  () => (
    <FilmStrip label={nls.bankPromotionalOffers} perPage={device.small ? 1 : 2}>
      {promotions.map(({ page, ...promotion }) => (
        <a key={promotion.img} href={`/index.html?homeModule=home&homeComponent=${page}`} target="_blank" rel="noopener noreferrer">
          <Promotion {...promotion} />
        </a>
      ))}
    </FilmStrip>
  ),
);
