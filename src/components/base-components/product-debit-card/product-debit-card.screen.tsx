import { Card } from "@/framework/elements/api/display/card";
import { type ComponentParams, screen } from "@/framework/screen";

interface DebitCard {
  productName: string;
  description?: string;
}

interface Params {
  data: DebitCard;
  /** Called with the card when the user chooses it. */
  clickHandler: (card: DebitCard) => void;
}

const productDebitCard = ({ params: { data, clickHandler } }: ComponentParams<Params>) => ({ debitcardData: data, clickHandler });

/** One of the debit cards that the bank offers. */
export default screen(productDebitCard, ({ debitcardData, clickHandler }) => (
  <Card title={debitcardData.productName} description={debitcardData.description} onClick={() => clickHandler(debitcardData)} />
));
