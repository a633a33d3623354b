import {getImageUrl} from '../../originPlaceholder'

/** FAQ about plans. The second answer contains a link, an image, and a script that must not run. */
export const questions = [
  {
    question: 'What happens to my recordings when my plan ends?',
    answer: '<p>They stay for as long as your plan kept them. New events are no longer recorded to the cloud.</p>',
  },
  {
    question: 'Can I use one plan for several cameras?',
    answer: `<p>Yes. A plan says for how many cameras it is: <a href="https://example.com/cameras">read more</a>.</p>
<img src="${getImageUrl('card camera')}" width="900" height="600">
<script>top.location = 'https://example.com/taken'</script>`,
  },
  null,
  {question: 'How do I stop a plan from renewing?', answer: '<p>Open the plan and choose to cancel its renewal.</p>'},
  {question: 'Where can I see what I have paid?'},
]
