import type { TextKey } from '@/core/i18n';

export const ANSWERS = { YES: 0, NO: 1 } as const;
export type AnswerId = (typeof ANSWERS)[keyof typeof ANSWERS];
/** Answers by question id. */
export type Answers = Partial<Record<number, AnswerId>>;

interface Question {
  id: number;
  title: TextKey;
  /** Only shown after this answer to another question. */
  dependsOn?: { id: number; answer: AnswerId };
}

const QUESTIONS: Question[] = [
  { id: 0, title: 'own_rate_question_day' },
  { id: 1, title: 'own_rate_question_weekday' },
  { id: 2, title: 'own_rate_question_month' },
  { id: 3, title: 'own_rate_question_year', dependsOn: { id: 2, answer: ANSWERS.NO } },
  { id: 4, title: 'own_rate_question_season' },
];

export const getShownQuestions = (answers: Answers): Question[] =>
  QUESTIONS.filter(({ dependsOn }) => !dependsOn || answers[dependsOn.id] === dependsOn.answer);
