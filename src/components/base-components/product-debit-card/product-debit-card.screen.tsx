import { Card } from "@/framework/elements/api/display/card";
import { type ComponentParams, screen } from "@/framework/screen";

interface DebitCard {
  productName: string;
  description?: string;
}

interface Params {
  data: DebitCard;
  /** What the owner does with the card that was chosen. */
  clickHandler: (card: DebitCard) => void;
}

const productDebitCard = ({ params: { data, clickHandler } }: ComponentParams<Params>) => ({ debitcardData: data, clickHandler });

/** One of the debit cards that the bank offers. */
export default screen(productDebitCard, ({ debitcardData, clickHandler }) => (
  <Card title={debitcardData.productName} description={debitcardData.description} onClick={() => clickHandler(debitcardData)} />
));
