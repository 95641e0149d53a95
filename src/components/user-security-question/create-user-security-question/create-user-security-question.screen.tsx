import { screen } from "@/framework/screen";
import { questionForm } from "../question-form";
import { QuestionFormPage } from "../question-form-page";

export default screen(questionForm("CREATEREVIEW"), (vm) => <QuestionFormPage vm={vm} />);
