/**
 * Arabic texts for the chatbot; its header stays in Latin letters.
 */
export const translations = () => ({
  "bot-client": { chatbotHeader: "Vanno", notSupported: "غير مدعوم" },
});
