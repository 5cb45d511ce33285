/*
 * Supplies the two pools of first names that GetName draws from, one female and one male. Each is
 * a block of text that Words splits into an array once, when the static fields are initialized;
 * after that the arrays are only read. GetName picks by an index drawn from the seeded
 * RandomService.Game, so the place of a name and the length of its array decide which name a seed
 * leads to. Adding, removing or moving names therefore changes the names that come from known
 * seeds, but not how many numbers are drawn.
 */
namespace Dravik.Util.Random;

public static partial class NameGenerator
{
    /// <summary>
    /// Used by GetName() when its roll is below 0.5, and by GetName(int) when the remainder by 2
    /// isn't 1: for 0 and 2, but also for -3, whose remainder is -1. A name has to be a single
    /// word, since a space would split it into two entries. A name listed twice would come up about
    /// twice as often.
    /// </summary>
    static readonly string[] femaleNames = Words("""
        Abigail Ada Adele Adriana Agatha Agnes Aida Aiko Aileen Aisha Alba Alexandra Alice Alina Alison Alma Amanda Amara Amber Amelia Amina Amira
        Amy Ana Anastasia Andrea Angela Anika Anita Anja Anna Annette Antonia April Aria Ariana Asha Ashley Astrid Audrey Aurora Ava Ayla Barbara
        Beatrice Bella Berta Beth Betty Bianca Birgit Blanca Bonnie Brenda Bridget Brooke Camila Candice Cara Carla Carmen Carol Caroline Cassie
        Catalina Catherine Cecilia Celeste Celia Chantal Charlotte Chiara Chloe Christina Cindy Claire Clara Claudia Cleo Colette Connie Cora
        Corinne Cynthia Daisy Dalia Dana Daniela Daphne Daria Dawn Deborah Delia Denise Diana Dina Donna Dora Doris Dorothy Edith Eileen Elaine
        Eleanor Elena Elif Elisa Eliza Ella Ellen Eloise Elsa Elvira Emilia Emily Emma Erica Erin Esme Esther Eva Evelyn Faith Farah Fatima Faye
        Felicia Fernanda Fiona Flora Florence Frances Francesca Freya Frida Gabriela Gail Galina Gemma Georgia Gina Giulia Gloria Grace Greta Gwen
        Hailey Hana Hannah Harper Harriet Hazel Heather Heidi Helen Helga Hilda Holly Hope Ida Ilona Imani Imogen Ines Inga Ingrid Irene Irina Iris
        Isabel Isla Ivana Ivy Jacqueline Jade Jana Jane Janet Jasmine Jean Jenna Jennifer Jessica Jill Joan Joanna Jocelyn Johanna Josephine Joy
        Joyce Judith Julia Juliet June Justine Kaia Karen Karina Kate Katja Kayla Keiko Kelly Kendra Kiara Kim Kira Kirsten Klara Kristen Laila Lana
        Lara Larissa Laura Lauren Layla Leah Lena Leona Leonie Leslie Lidia Lila Lilian Lily Lina Linda Lisa Livia Lois Lola Lorena Lotte Louise
        Lucia Lucy Luisa Luna Lydia Mabel Madeline Madison Maeve Magda Maja Malia Manuela Mara Marcia Margaret Margot Maria Mariam Marina Marion
        Marisa Marlene Marta Martina Mary Matilda Maya Megan Mei Melanie Melissa Mercedes Mia Michelle Mila Milena Mina Mira Miranda Miriam Molly
        Mona Monica Muriel Myra Nadia Nadine Nancy Naomi Natalia Natasha Nell Nia Nicole Nina Noemi Noor Nora Norma Nuria Odette Oksana Olga Olive
        Olivia Opal Paige Paloma Pamela Patricia Paula Pauline Pearl Peggy Penelope Petra Phoebe Pia Pilar Polina Poppy Priya Rachel Ramona Rania
        Raquel Rebecca Regina Renata Renee Rhea Rita Roberta Romy Rosa Rosalie Rose Roxanne Ruby Ruth Sabine Sabrina Sadie Sakura Sally Salma
        Samantha Samira Sandra Sara Saskia Scarlett Selena Selma Serena Sharon Sheila Shirley Sienna Sigrid Silvia Simone Sofia Sonia Sophie Stacy
        Stella Stephanie Susan Svetlana Sylvie Tabitha Talia Tamara Tanya Tara Tatiana Teresa Tessa Thea Tiffany Tina Tracy Ulla Uma Ursula
        Valentina Valerie Vanessa Vera Veronica
        """);

    /// <summary>
    /// Used by GetName() when its roll is 0.5 or more, and by GetName(int) for positive odd
    /// numbers. Its length needn't match that of the female names, because Element takes the count
    /// from the array it is given: with 200 names, a draw of 0.25 would pick index 50.
    /// </summary>
    static readonly string[] maleNames = Words("""
        Aaron Adam Adrian Ahmed Aidan Akira Alan Albert Aldo Alex Alfred Ali Alvaro Amir Anders Andre Andrew Anselm Anthony Anton Archie Arjun
        Armando Arne Arnold Arthur August Austin Axel Barry Basil Ben Benedict Benjamin Bert Bill Bjorn Blake Boris Boyd Brad Brandon Brendan Bruce
        Bruno Caleb Calvin Cameron Carl Carlos Casper Cesar Charles Chester Chris Clark Claude Clement Cliff Cody Colin Connor Conrad Craig Curtis
        Cyril Dale Daniel Dante Dario Darius Darren David Dean Declan Dennis Desmond Diego Dimitri Dirk Dominic Donald Douglas Duncan Dylan Earl
        Eddie Edgar Edmund Edward Edwin Egon Elias Emil Emilio Emmett Enrique Enzo Eric Ernest Ethan Evan Ezra Fabian Farid Felipe Felix Ferdinand
        Fergus Fernando Florian Floyd Francis Frank Fred Gabriel Gareth Gary George Gerald Gideon Gilbert Giovanni Glenn Gordon Graham Gregory Guido
        Gunnar Gustav Guy Hakan Hamza Hans Harold Harvey Hassan Hector Henrik Henry Herbert Hiro Horace Howard Hugo Ian Ibrahim Idris Igor Ilya
        Imran Isaac Ismael Ivo Jack Jacob Jamal James Jan Jared Jason Javier Jeffrey Jens Jeremy Jerome Jesse Joaquin Joel Johan Jonas Jonathan
        Jorge Jose Joseph Joshua Juan Jude Justin Kai Karim Keith Ken Kenji Kevin Kieran Kofi Konrad Kurt Kyle Lance Lars Lawrence Leo Leon Levi
        Lewis Liam Lionel Lloyd Logan Lorenzo Louis Lucas Luis Luke Magnus Malcolm Malik Manuel Marcel Marcus Mario Mark Martin Marvin Mason Mateo
        Matthew Max Mehmet Michael Miguel Milan Miles Milo Moritz Murray Mustafa Nathan Neil Nelson Nestor Nicholas Nico Nigel Nikolai Noah Noel
        Nolan Norman Olaf Oleg Oliver Omar Oscar Otis Otto Owen Pablo Paolo Pascal Patrick Paul Pedro Percy Peter Philip Pierre Preston Quentin
        Rafael Rahul Ramon Raul Ravi Raymond Rene Reuben Ricardo Richard Robert Rodrigo Roger Roland Roman Ronald Rory Ross Roy Rupert Russell Ryan
        Sam Samir Samuel Santiago Scott Sebastian Sergio Seth Shane Sidney Silas Simon Stanley Stefan Stuart Sven Tariq Ted Terence Theo Thomas Tim
        Tobias Tony Travis Trevor Tristan Tyler Ulrich Vernon Victor Vincent Warren Wesley William Xavier Yusuf Zachary
        """);

    /// <summary>
    /// Splits at spaces and at both line end characters, because the text keeps the line breaks of
    /// its source, with or without a carriage return. Empty entries have to go: a carriage return
    /// followed by a line feed would leave one between them, and it could then be drawn as a name.
    /// Tabs and commas don't separate and would stay in the name.
    /// </summary>
    static string[] Words(string text) => text.Split([' ', '\r', '\n'], StringSplitOptions.RemoveEmptyEntries);
}
